/*
 * Draws a static sample sheet of small labels: the `PastilleV2` variants first, then a truncation
 * case, then `PastilleCamp` and `PastilleIcone`. The one value read at run time is the green of
 * the current theme, so the icons need the theme hook while the rest is literal. The exported
 * record pairs the component with its title and caption.
 */
import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { Rang } from '#/features/devtools/galerie/Section';
import { PastilleCamp } from '#/ui/controls/PastilleCamp';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { PastilleIcone } from '#/ui/motion/PastilleIcone';

function Exemples() {
  // The row below is 200 wide with a gap of 8, so its two labels share 192 and the `tronquee` one
  // has to give way.
  const { vert } = useRefonteV2();
  return (
    <>
      <Rang>
        <PastilleV2 libelle="Ouvert" />
        <PastilleV2 icone="trophy-outline" libelle="Gagné" variante="gain" />
        <PastilleV2 icone="time-outline" libelle="3 h 12" variante="urgence" />
        <PastilleV2 libelle="Oui" variante="forte" />
        <PastilleV2 libelle="À la une" variante="surImage" />
      </Rang>
      <View style={{ flexDirection: 'row', gap: 8, width: 200 }}>
        <PastilleV2 libelle="Un libellé trop long pour sa place" tronquee />
        <PastilleV2 libelle="Entier" />
      </View>
      <Rang>
        <PastilleCamp libelle="Oui" />
        <PastilleCamp libelle="Non" variante="autre" />
        <PastilleCamp libelle="Toi" variante="toi" />
        <PastilleIcone fill={vert} name="flash" />
        <PastilleIcone fill={vert} name="flash" size={36} />
      </Rang>
    </>
  );
}

export const pastilles = {
  titre: 'Pastilles',
  recette: 'Un mot sur un fond teinté',
  Exemples,
};
