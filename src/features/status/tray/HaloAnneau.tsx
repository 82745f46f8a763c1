import { memo } from 'react';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { CadranStatut } from '#/features/status/clock/CadranStatut';
import { geometrie, TAILLE_TRAY } from './ringLook';

export interface HaloAnneauProps {
  unseen: boolean;
  /** A muted author's dial stays unlit. */
  muted?: boolean | undefined;
  /** Of the latest status; null when unknown. */
  heuresRestantes?: number | null;
  statuts?: number | undefined;
  nonVus?: number | undefined;
  taille?: number;
  /** The diameter of what stands inside. */
  avatar?: number | undefined;
  echelleBande?: number;
}

/** The dial of a status ring, alone. */
export const HaloAnneau = memo(function HaloAnneau(props: HaloAnneauProps) {
  const { unseen, muted, heuresRestantes = null, statuts, nonVus, taille = TAILLE_TRAY, echelleBande = 1 } = props;
  const { texte, piste } = useRefonteV2();
  const { affleurant, trait } = geometrie(taille, props.avatar, echelleBande);
  return (
    <CadranStatut
      affleurant={affleurant}
      allume={texte}
      eteint={piste}
      heures={heuresRestantes}
      nonVus={nonVus}
      statuts={statuts}
      taille={taille}
      trait={trait}
      vu={!unseen || muted}
    />
  );
});
