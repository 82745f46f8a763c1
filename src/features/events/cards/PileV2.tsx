import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import { type JoueurDePile, PileAvatars } from '#/ui/avatars/PileAvatars';

export type JoueurAvatar = JoueurDePile;

interface PileV2Props {
  joueurs: readonly JoueurAvatar[];
  /** Diameter of one avatar with its ring. */
  taille?: number;
  anneau?: string;
  maximum?: number;
}

const { anneau: trait, chevauchement } = COMPOSANTS_V2.perche;

/** A few faces, each over the one before. */
export const PileV2 = ({ taille = 26, maximum = 2, ...pile }: PileV2Props) => (
  <PileAvatars
    {...pile}
    chevauchement={chevauchement}
    initialeMin={TAILLE_MIN_V2}
    maximum={maximum}
    taille={taille - 2 * trait}
  />
);
