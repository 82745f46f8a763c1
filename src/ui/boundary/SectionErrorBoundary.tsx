import { Component, type ErrorInfo, type ReactNode } from 'react';
import { distrustCache, startCacheOver } from '#/core/cache/afterCrash';
import { monitoring } from '#/platform/monitoring';
import { ErrorFallback } from './ErrorFallback';

interface Props {
  section?: string;
  /** Shown instead of the card with its retry. */
  fallback?: ReactNode;
  /** The way out, where the section is a whole screen. */
  onBack?: () => void;
  children: ReactNode;
}

/** Keeps the failure of one section from taking the app down. */
export default class SectionErrorBoundary extends Component<Props, { hasError: boolean; error: unknown }> {
  override state = { hasError: false, error: null as unknown };

  static getDerivedStateFromError(error: unknown) {
    return { hasError: true, error };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    distrustCache();
    monitoring.captureException(error, {
      tags: { section: this.props.section || 'Unknown' },
      extra: { componentStack },
    });
  }

  handleRetry = () => {
    startCacheOver();
    this.setState({ hasError: false, error: null });
  };

  override render() {
    if (!this.state.hasError) return this.props.children;
    return this.props.fallback ?? <ErrorFallback onBack={this.props.onBack} onRetry={this.handleRetry} />;
  }
}
