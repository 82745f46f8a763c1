/** Warms what a member looks at first. Each feature adds its query here when it stands. */
export function usePrefetchCriticalData() {}
