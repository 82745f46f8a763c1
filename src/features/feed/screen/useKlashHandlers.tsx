import { useRef } from 'react';
import { useDoor } from '#/core/navigation/doors';
import { usePartageKlash } from '#/features/wall/share/usePartageKlash';
import { HoteReleve, type PoigneeDeReleve } from '#/features/wall/take/HoteReleve';
import { useWallFlags } from '#/features/wall/wallFlags';
import type { KlashHandlers } from './FeedRow';

/** What the klashs of the feed do, with the sheets that they open. */
export function useKlashHandlers() {
  const { canRead, canAccept } = useWallFlags();
  const open = useDoor('WallBetDetail');
  const taking = useRef<PoigneeDeReleve>(null);
  const { partager, feuille } = usePartageKlash();
  const handlers: KlashHandlers = {
    duMur: canRead,
    peutRelever: canAccept,
    onOuvrir: ({ id }) => open({ wallBetId: id }),
    onRelever: (klash) => taking.current?.relever(klash),
    onPartager: partager,
  };
  const sheets = (
    <>
      <HoteReleve ref={taking} />
      {feuille}
    </>
  );
  return { handlers, sheets };
}
