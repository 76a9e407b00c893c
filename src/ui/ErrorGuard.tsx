import { Component, type ReactNode } from 'react'

interface ErrorGuardProps {
  children: ReactNode
  /** Stands in for what failed; `retry` draws it anew. */
  fallback: (retry: () => void) => ReactNode
}

/** Keeps a failure in the part of the application that it happened in; without one, everything would go blank. */
export class ErrorGuard extends Component<ErrorGuardProps, { failed: boolean }> {
  static getDerivedStateFromError = () => ({ failed: true })

  override state = { failed: false }

  override render() {
    return this.state.failed ? this.props.fallback(() => this.setState({ failed: false })) : this.props.children
  }
}
