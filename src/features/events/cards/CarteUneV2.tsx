import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { IssueAffichee } from '#/features/events/model/outcomesShown';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { aDesPerches, BullesV2, type Perches } from './BullesV2';
import { PartEnTeteV2 } from './PartEnTeteV2';
import { PhotoDeLaUne, type PhotoDeLaUneProps } from './PhotoDeLaUne';

export const RAYON_BLOC_V2 = RAYONS_V2.bouton;

interface CarteUneProps extends PhotoDeLaUneProps {
  titre: string;
  /** At most two, of all that the event has. */
  issues: readonly IssueAffichee[];
  total: number;
  perches?: Perches | null;
  onOuvrir: () => void;
  onParier?: (code: string) => void;
  accessibilityLabel: string;
  style?: StyleProp<ViewStyle>;
}

/** An event on its photo. */
export function CarteUneV2({
  titre,
  issues,
  total,
  perches,
  onOuvrir,
  onParier,
  accessibilityLabel,
  style,
  ...photo
}: CarteUneProps) {
  const { carte } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  return (
    <View style={[styles.carte, { backgroundColor: carte }, style]} testID="carte-une">
      <Touchable accessibilityLabel={accessibilityLabel} noScale onPress={() => onOuvrir()} testID="carte-une-ouvrir">
        <PhotoDeLaUne {...photo} />
        <View style={[styles.titre, tresGrand && styles.empile]} testID="carte-une-titre">
          <TexteV2
            numberOfLines={tresGrand ? 4 : 2}
            style={[styles.question, !tresGrand && styles.large]}
            typo="titreCarte"
          >
            {titre}
          </TexteV2>
          <PartEnTeteV2 issues={issues} total={total} />
        </View>
      </Touchable>
      <View style={styles.bas} testID="carte-une-bas">
        <BullesV2
          anneauPerche={carte}
          issues={issues}
          montrerPlus={false}
          onParier={onParier}
          perches={perches}
          style={aDesPerches(issues, perches) ? styles.sousLesPerches : styles.bulles}
          taille="une"
          total={total}
        />
      </View>
    </View>
  );
}

const ECART = ESPACES_V2.ml;

const styles = StyleSheet.create({
  carte: { overflow: 'hidden' },
  titre: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: ESPACES_V2.ml,
    paddingTop: ESPACES_V2.ml,
    paddingHorizontal: ESPACES_V2.l,
  },
  empile: { flexDirection: 'column', alignItems: 'stretch', gap: ESPACES_V2.xs },
  question: { fontSize: 16, lineHeight: 21 },
  large: { flex: 1 },
  bas: { paddingHorizontal: ESPACES_V2.l, paddingBottom: ESPACES_V2.l },
  bulles: { marginTop: ECART },
  sousLesPerches: { marginTop: ECART + COMPOSANTS_V2.perche.remontee },
});
