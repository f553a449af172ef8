import { Component, type ReactNode } from "react";

interface ErrorBoundaryProps {
  /** Shown in place of the failed part; `retry` draws it anew. */
  fallback?: (retry: () => void) => ReactNode;
  onError?: () => void;
  /** The failed part is drawn anew when this changes. */
  resetKey?: unknown;
  children: ReactNode;
}

interface State {
  failed: boolean;
  resetKey: unknown;
}

/** Keeps a failing part of the window from taking the rest with it. React logs the error. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, State> {
  override state: State = { failed: false, resetKey: this.props.resetKey };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  static getDerivedStateFromProps({ resetKey }: ErrorBoundaryProps, state: State) {
    return resetKey === state.resetKey ? null : { failed: false, resetKey };
  }

  override componentDidCatch() {
    this.props.onError?.();
  }

  override render() {
    const { fallback, children } = this.props;
    if (!this.state.failed) return children;
    return fallback?.(() => this.setState({ failed: false })) ?? null;
  }
}
