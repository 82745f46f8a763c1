import { useState } from 'react';
import { usePreload } from '#/core/navigation/doors';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { LazyPlaceBetSheet } from '#/features/betting/sheet/LazyPlaceBetSheet';
import type { Event } from '#/features/events/event';

interface Pari {
  event: Event;
  issue: string;
  visible: boolean;
}

/** For a page of event cards: `parier` opens the bet sheet on the outcome that was touched; mount `feuille` once. */
export function usePariDeLaCarte() {
  const navigation = useAppNavigation();
  const [pari, setPari] = useState<Pari | null>(null);
  usePreload(LazyPlaceBetSheet.preload);
  const parier = (event: Event, issue: string) => setPari({ event, issue, visible: true });
  const feuille = pari && (
    <LazyPlaceBetSheet
      event={pari.event}
      navigation={navigation}
      onClose={() => setPari({ ...pari, visible: false })}
      selectedIssue={pari.issue}
      visible={pari.visible}
    />
  );
  return { parier, feuille };
}
