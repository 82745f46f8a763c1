import { useEffect, useState } from 'react';
import { instantDe } from '#/core/format/dates';
import { serverNow } from '#/core/serverClock';
import { FENETRE_CONTESTATION_MS } from '#/features/betting/model/dispute';

const restantA = (resolvedAt: string, now: number) => {
  const resolution = instantDe(resolvedAt);
  return resolution === null ? 0 : Math.max(0, resolution + FENETRE_CONTESTATION_MS - now);
};

/** What is left of that time, in milliseconds; 0 too when nobody knows the time of the result. */
export function useTempsPourContester(visible: boolean, resolvedAt: string): number {
  const [maintenant, setMaintenant] = useState(serverNow);
  // The clock stood still while the sheet was closed.
  const [suivi, setSuivi] = useState({ visible, resolvedAt });
  if (suivi.visible !== visible || suivi.resolvedAt !== resolvedAt) {
    setSuivi({ visible, resolvedAt });
    setMaintenant(() => serverNow());
  }
  const court = visible && restantA(resolvedAt, maintenant) > 0;
  useEffect(() => {
    if (!court) return;
    const timer = setInterval(() => setMaintenant(serverNow()), 1000);
    return () => clearInterval(timer);
  }, [court]);
  return restantA(resolvedAt, maintenant);
}
