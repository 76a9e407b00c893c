import { useEffect, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { WebViewWrapper } from '../../platform/WebViewWrapper'
import { appStateStore } from '../../state/appStateStore'
import { authStore } from '../../state/member/authStore'
import { signInCredential } from '../../state/member/signInCredential'
import { webSession } from '../../state/member/webSession'
import { BusyWheel } from '../../ui/BusyWheel'
import { FailedPage } from '../../ui/ScenePage'
import { useSecrecy } from '../../ui/useSecrecy'

const FROM_APPLICATION = 'MobileAppUser=true'

/** Without a kept password the page of the member web site asks for one. */
async function signIn() {
  const { memberId } = authStore.getUserDetails()
  const credential = await signInCredential.read()
  const account = memberId && credential && {
    username: memberId,
    password: credential.password,
    accountType: { value: '0', description: 'Member' },
    accountTypeValue: '0',
  }
  const { memberWebLogin, memberWebLogout } = appStateStore.getState().settings.externalLinks ?? {}
  await webSession.open(`${memberWebLogin}?${FROM_APPLICATION}`, account || undefined, memberWebLogout)
}

interface MemberWebPageProps {
  address: string
  title?: string
  /** Asked where the page wants to go; true keeps the page where it is. */
  takesOver?: (address: string) => boolean
}

/** A page of the member web site, signed in as long as it is shown. */
export function MemberWebPage({ address, title, takesOver }: MemberWebPageProps) {
  const [state, setState] = useState<'signingIn' | 'ready' | 'failed'>('signingIn')
  const signingIn = useRef(Promise.resolve())
  useSecrecy('hidden')
  useEffect(() => {
    if (state !== 'signingIn') return
    signingIn.current = signIn()
    signingIn.current.then(() => setState('ready'), () => setState('failed'))
  }, [state])
  // Whoever leaves at once would otherwise be signed in after the sign-out.
  useEffect(() => () => void signingIn.current.catch(() => {}).then(webSession.end), [])

  if (state === 'signingIn') return <BusyWheel style={styles.busy} />
  if (state === 'failed') return <FailedPage text={i18n.translate('global.requestFailed')} onRetry={() => setState('signingIn')} />
  return (
    <WebViewWrapper
      url={`${address}${address.includes('?') ? '&' : '?'}${FROM_APPLICATION}`}
      title={title}
      startInLoadingState
      takesOver={takesOver}
    />
  )
}

const styles = StyleSheet.create({
  busy: { flex: 1 },
})
