import { Component, type ErrorInfo, type ReactNode } from 'react';
import { monitoring } from '#/platform/monitoring';
import { ErrorFallback } from './ErrorFallback';

interface Props {
  section?: string;
  /** Shown instead of the card with its retry. */
  fallback?: ReactNode;
  children: ReactNode;
}

/** Keeps the failure of one section from taking the app down. */
export default class SectionErrorBoundary extends Component<Props, { hasError: boolean; error: unknown }> {
  override state = { hasError: false, error: null as unknown };

  static getDerivedStateFromError(error: unknown) {
    return { hasError: true, error };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    monitoring.captureException(error, {
      tags: { section: this.props.section || 'Unknown' },
      extra: { componentStack },
    });
  }

  handleRetry = () => this.setState({ hasError: false, error: null });

  override render() {
    if (!this.state.hasError) return this.props.children;
    return this.props.fallback ?? <ErrorFallback onRetry={this.handleRetry} />;
  }
}
