import { type Ref, useImperativeHandle, useRef } from 'react';
import { useBalanceConnu } from '#/features/auth/balance';
import type { Event } from '#/features/events/event';
import { CreateKlashSheet } from '#/features/wall/post/CreateKlashSheet';
import { HoteReleve, type PoigneeDeReleve } from '#/features/wall/take/HoteReleve';
import type { PoigneeDePage } from '#/ui/sheets/useOuverture';

export interface PoigneeDuMur extends PoigneeDeReleve {
  publier: () => void;
}

/** The sheets that post and take klashs on one event. */
export function FeuillesDuMur({ event, ref }: { event: Event; ref: Ref<PoigneeDuMur> }) {
  const releve = useRef<PoigneeDeReleve>(null);
  const page = useRef<PoigneeDePage>(null);
  const solde = useBalanceConnu();
  useImperativeHandle(
    ref,
    () => ({ publier: () => page.current?.expand(), relever: (klash) => releve.current?.relever(klash) }),
    [],
  );
  return (
    <>
      <HoteReleve event={event} ref={releve} />
      <CreateKlashSheet balanceCentimes={solde} event={event} onClose={() => page.current?.close()} sheetRef={page} />
    </>
  );
}
