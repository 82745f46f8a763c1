import { useState } from 'react';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { type DemandeDePari, HotePariDuFil, type NavigationDuPari } from './HotePariDuFil';

/** Lets a screen's cards start a bet: give them `onParier` and `maintenant`, and mount `hote` once. */
export function usePariDuFil(navigation: NavigationDuPari) {
  const [demande, demander] = useState<DemandeDePari | null>(null);
  const [onParier] = useState(() => (eventId: string, issue: string) => demander({ eventId, issue }));
  const maintenant = useMaintenantMinute(useAuPremierPlan());
  const hote = <HotePariDuFil demande={demande} navigation={navigation} onFin={() => demander(null)} />;
  return { onParier, maintenant, hote };
}
