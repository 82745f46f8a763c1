import { type RefObject, useEffect, useEffectEvent } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useStatusTray } from '#/features/status/statusQueries';
import { gabaritDuTiroir } from '#/features/status/tray/tiroirGeometrie';
import { estOuvrable } from '#/features/status/tray/trayLines';
import type { LongListRef } from '#/ui/lists/LongList';
import { useDrawerOpening } from './useDrawerOpening';
import { useDrawerPan } from './useDrawerPan';
import { type ScrollListeners, useListRelay } from './useListRelay';

/** The drawer in which the statuses lie above a list. Pulled further than open, it refreshes. */
export function useStatusDrawer<Item>(
  list: RefObject<LongListRef<Item> | null>,
  listeners: ScrollListeners,
  refresh: () => Promise<unknown>,
) {
  const course = gabaritDuTiroir(useWindowDimensions().width).rangee;
  const ouvrable = estOuvrable(useStatusTray(useAuPremierPlan()).data);
  const isOnline = useIsOnline();
  const opening = useDrawerOpening(course);
  const relay = useListRelay(list, listeners);
  const actualise = useSharedValue(false);
  const { ouverture, doigtSurTiroir, poserTiroirWorklet, progression, morphe, elan, replie } = opening;

  const finirActualisation = () => {
    actualise.set(false);
    if (!doigtSurTiroir.get() && ouverture.get() > course) poserTiroirWorklet(course, 0);
  };
  const onActualiser = () => (isOnline ? void refresh().finally(finirActualisation) : finirActualisation());
  const geste = useDrawerPan({ course, ouvrable, actualise, onActualiser }, opening, relay);

  // Offline a request rests without failing: the spinner would stay until the network is back.
  const abandonner = useEffectEvent(finirActualisation);
  useEffect(() => {
    if (!isOnline) abandonner();
  }, [isOnline]);

  const recaler = useEffectEvent((cible: number) => {
    if (!replie) poserTiroirWorklet(cible, 0);
  });
  useEffect(() => recaler(ouvrable ? course : 0), [course, ouvrable]);

  const enHaut = (cible: number) => {
    relay.releaseWorklet();
    list.current?.scrollToOffset({ offset: 0, animated: true });
    poserTiroirWorklet(cible, 0);
  };

  return {
    ouvrable,
    onScroll: relay.onScroll,
    offset: relay.offset,
    /** Folds the drawer too. */
    backToTop: () => enHaut(0),
    frame: { geste, course, ouverture, actualise },
    tray: {
      progression,
      morphe,
      elan,
      replie,
      onOuvrir: () => enHaut(course),
      onReplier: () => poserTiroirWorklet(0, 0),
    },
  };
}

export type StatusDrawer = ReturnType<typeof useStatusDrawer>;
