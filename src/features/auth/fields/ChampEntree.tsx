import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { HAUTEURS_V2 } from '#/design/tokens/layout';
import { LigneDeSaisie, type SaisieProps } from './LigneDeSaisie';

type ChampEntreeProps = SaisieProps;

/** As high as the buttons under it. */
export const HAUTEUR_CHAMP_ENTREE = HAUTEURS_V2.boutonFeuille;

/** The field of the sign-in pages. Whoever gives it an eye also masks the text. */
export function ChampEntree(props: ChampEntreeProps) {
  const { texte } = useRefonteV2();
  return <LigneDeSaisie {...props} boite={{ height: HAUTEUR_CHAMP_ENTREE }} cerne={texte} />;
}
