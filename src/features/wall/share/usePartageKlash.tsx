import { useImperativeHandle } from 'react';
import type { Klash } from '#/features/wall/klash';
import { type HoteDeKlashProps, useHoteDeKlash } from '#/features/wall/parts/useHoteDeKlash';
import { useWallFlags } from '#/features/wall/wallFlags';
import { useFeuilleRetenue } from '#/ui/sheets/useFeuilleRetenue';
import { FeuillePartageKlash } from './FeuillePartageKlash';

function HotePartageKlash({ ref }: HoteDeKlashProps) {
  const { cible, ouverte, ouvrir, fermer } = useFeuilleRetenue<Klash>();
  useImperativeHandle(ref, () => ({ ouvrir }), [ouvrir]);
  return cible && <FeuillePartageKlash bet={cible} onClose={fermer} visible={ouverte} />;
}

/** No opener and no sheet for a member who may not share. */
export function usePartageKlash() {
  const { canShare } = useWallFlags();
  const { ouvrir, feuille } = useHoteDeKlash(HotePartageKlash);
  return { partager: canShare ? ouvrir : undefined, feuille: canShare ? feuille : null };
}
