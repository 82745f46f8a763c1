import { useEffect, useState } from 'react';
import { monitoring } from '#/platform/monitoring';

/** Measures a screen from the start of its first drawing until it stands. */
export function useScreenMountSpan(screen: string) {
  const [span] = useState(() => {
    const name = `screen.mount.${screen}`;
    monitoring.startSpan(name, 'ui.load');
    return name;
  });
  useEffect(() => monitoring.endSpan(span), [span]);
}
