import { Suspense, useEffect, useState, useSyncExternalStore, type ReactNode } from 'react'
import { i18n } from '../i18n/i18n'
import { openingPage } from '../platform/openingPage'
import { ErrorGuard } from '../ui/ErrorGuard'
import { FailedPage } from '../ui/ScenePage'
import { navigation } from './navigation'
import type { Navigator } from './Navigator'
import { ScreenLoading } from './ScreenLoading'
import { getScreen, type ScreenCode, type ScreenComponentProps } from './screenRegistry'

interface ScreenContentProps extends ScreenComponentProps {
  screenId: string
}

/** Draws the component of a screen as soon as its code is there. In a browser that comes over the network. */
export function ScreenContent({ screenId, ...props }: ScreenContentProps) {
  useEffect(() => openingPage.end(), [])
  return (
    <ErrorGuard fallback={(retry) => <FailedPage text={i18n.translate('global.checkConnection')} onRetry={retry} />}>
      <Suspense fallback={<ScreenLoading />}>
        <WithCode code={getScreen(screenId).code}>
          {(Component) => (
            <>
              <Component {...props} />
              <Appearance navigator={props.navigator} />
            </>
          )}
        </WithCode>
      </Suspense>
    </ErrorGuard>
  )
}

interface WithCodeProps {
  code: ScreenCode
  children: (Component: NonNullable<ReturnType<ScreenCode['read']>>) => ReactNode
}

/**
 * A failure to load the code is thrown. React's own way to wait for code would keep up the loading sign for a third of a
 * second, however soon it is there.
 */
function WithCode({ code, children }: WithCodeProps) {
  const [ended, setEnded] = useState<{ code: ScreenCode; failure?: unknown }>()

  useEffect(() => {
    if (code.read()) return
    let isCurrent = true
    const end = (failure?: unknown) => isCurrent && setEnded({ code, failure })
    code.load().then(() => end(), end)
    return () => void (isCurrent = false)
  }, [code])

  if (ended?.code === code && ended.failure) throw ended.failure
  const Component = code.read()
  return Component ? children(Component) : <ScreenLoading />
}

/** Stands beside the component, so that its events come when the component is there to hear them. */
function Appearance({ navigator }: { navigator: Navigator }) {
  const { navigatorEventID, screenInstanceID } = navigator
  const isVisible = useSyncExternalStore(navigation.subscribe, () => navigation.isVisible(screenInstanceID))
  useEffect(() => {
    if (!isVisible) return
    navigation.sendEvent(navigatorEventID, { type: 'ScreenChangedEvent', id: 'didAppear' })
    return () => navigation.sendEvent(navigatorEventID, { type: 'ScreenChangedEvent', id: 'didDisappear' })
  }, [navigatorEventID, isVisible])
  return null
}
