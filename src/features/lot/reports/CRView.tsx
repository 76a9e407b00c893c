import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { openLink } from '../../../platform/openLink'
import { WebViewWrapper } from '../../../platform/WebViewWrapper'
import { httpClient } from '../../../services/httpClient'
import type { ScreenProps } from '../../../shell/screenProperties'
import { authStore } from '../../../state/member/authStore'
import { signInCredential } from '../../../state/member/signInCredential'
import { appSettingsStore } from '../../../state/site/appSettingsStore'
import { BusyWheel } from '../../../ui/BusyWheel'
import { ErrorState } from '../../../ui/ErrorState'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    CRVIEW: { url: string }
  }
}

const FROM_APPLICATION = '?MobileAppUser=true'

const links = () => appSettingsStore.getAppSettings()?.externalLinks ?? {}

/** Reports stand on the member web site, which has a session of its own. Without a kept password its page asks for one. */
async function signInToWebSite() {
  const { memberId } = authStore.getUserDetails()
  const credential = await signInCredential.read()
  if (!memberId || !credential) return
  const account = {
    username: memberId,
    password: credential.password,
    accountType: { value: '0', description: 'Member' },
    accountTypeValue: '0',
  }
  // A refusal shows on the page; only a site that does not answer has no page to show.
  await httpClient.post(`${links().memberWebLogin}${FROM_APPLICATION}`, account, { isSignIn: true }).catch((failure) => {
    if (!failure.status) throw failure
  })
}

const signOutOfWebSite = () => httpClient.get(links().memberWebLogout, { isSignIn: true }).catch(() => {})

/** The condition report that a member has bought. */
export function CRView({ url, navigator }: ScreenProps<'CRVIEW'>) {
  const [state, setState] = useState<'signingIn' | 'ready' | 'failed'>('signingIn')
  useEffect(() => {
    navigator.setOnNavigatorEvent(({ id }) => id === 'openBrowser' && void openLink(url))
  }, [navigator, url])
  useEffect(() => {
    if (state === 'signingIn') signInToWebSite().then(() => setState('ready'), () => setState('failed'))
  }, [state])
  useEffect(() => () => void signOutOfWebSite(), [])

  if (state === 'signingIn') return <BusyWheel style={styles.busy} />
  if (state === 'failed') return <ErrorState title={i18n.translate('global.requestFailed')} onRetry={() => setState('signingIn')} />
  return <WebViewWrapper url={`${url}${FROM_APPLICATION}`} startInLoadingState title={i18n.translate('lotdetails.lotInfo.CR')} />
}

const styles = StyleSheet.create({
  busy: { flex: 1 },
})
