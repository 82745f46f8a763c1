import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { margeTactile } from '#/ui/button/buttonLook';
import { EtiquetteToi } from '#/ui/outcomes/EtiquetteToi';
import { PercheAvatars } from '#/ui/outcomes/PercheAvatars';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { type CampProps, useCouleursDeCamp } from './campV2';
import { IconeDIssue } from './IconeDIssue';
import { lectureDuCamp } from './shownOutcomes';

export type TailleDesCamps = 'normale' | 'une';

const HAUTEURS = { normale: HAUTEURS_V2.bulle, une: HAUTEURS_V2.bulleUne };

/** One of two sides. */
export function BoutonCampV2({
  issue,
  rang,
  taille,
  toi,
  joueurs,
  anneauPerche,
  onPress,
  t,
}: CampProps & { taille: TailleDesCamps }) {
  const { carte } = useRefonteV2();
  const { fond, encre } = useCouleursDeCamp(rang);
  const lignes = useTexteTresGrand() ? 2 : 1;
  const lue = lectureDuCamp(issue, t, toi);
  const hauteur = HAUTEURS[taille];
  const corps = {
    accessibilityLabel: lue,
    style: [styles.corps, { minHeight: hauteur, backgroundColor: fond }],
    testID: `camp-${issue.code}`,
    children: (
      <>
        {issue.iconUrl ? <IconeDIssue uri={issue.iconUrl} /> : null}
        <TexteV2 couleur={encre} numberOfLines={lignes} style={styles.libelle} typo="issueGras">
          {issue.libelle}
        </TexteV2>
        {toi ? <EtiquetteToi /> : null}
        {joueurs.length > 0 ? <PercheAvatars anneau={anneauPerche ?? carte} joueurs={joueurs} /> : null}
      </>
    ),
  };
  if (!onPress) return <View {...corps} accessible />;
  return <Touchable {...corps} flat hitSlop={margeTactile(hauteur)} onPress={onPress} />;
}

const styles = StyleSheet.create({
  corps: {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.s,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.bulle,
    borderCurve: 'continuous',
  },
  libelle: { flexShrink: 1 },
});
