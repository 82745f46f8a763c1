import { Component, type ReactNode } from 'react';
import { distrustCache, startCacheOver } from '#/core/cache/afterCrash';
import { monitoring } from '#/platform/monitoring';

interface Props {
  fallback: (reset: () => void) => ReactNode;
  children: ReactNode;
}

/** Catches what escapes every screen, reports it, and lets the member start over. */
export class CrashBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown) {
    distrustCache();
    monitoring.captureException(error, { tags: { source: 'root' }, level: 'fatal' });
  }

  reset = () => {
    startCacheOver();
    this.setState({ failed: false });
  };

  override render() {
    return this.state.failed ? this.props.fallback(this.reset) : this.props.children;
  }
}
