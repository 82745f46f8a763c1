import { useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { contour } from '#/design/tokens/surfaceStyles';
import { useAgrandissement } from '#/ui/text/textScale';
import { CurseurSegments } from './CurseurSegments';
import { FLECHES_DU_CLAVIER } from './flechesDuClavier';
import { ECART_SEGMENTS, geometrieCurseur, MESURES_SEGMENTS } from './geometrieCurseur';
import { type OptionDeSegments, type RoleDeSegments, SegmentV2 } from './SegmentV2';

export type { OptionDeSegments } from './SegmentV2';

/** Past it, an equal share of the track breaks words. */
const AGRANDISSEMENT_POUR_UNE_RANGEE = 1.1;

export interface SegmentsV2Props {
  options: readonly OptionDeSegments[];
  actif: string;
  onChange: (cle: string) => void;
  piste?: keyof Omit<RefonteV2Colors, 'sombre'>;
  /** Views to switch between, or one answer among several. */
  role?: RoleDeSegments;
  desactive?: boolean;
  serres?: boolean | 'moyen';
  compact?: boolean;
  /** Each segment as wide as its text, instead of an equal share. */
  selonContenu?: boolean;
  /** Where the cursor stands, in segments from the first one. Its owner moves it. */
  progression?: SharedValue<number>;
  accessibilityLabel?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

export function SegmentsV2({
  options,
  actif,
  onChange,
  piste = 'carte',
  role = 'onglets',
  desactive = false,
  serres = false,
  compact = false,
  selonContenu = false,
  progression,
  accessibilityLabel,
  testID,
  style,
}: SegmentsV2Props) {
  const set = useRefonteV2();
  const [largeur, setLargeur] = useState(0);
  // The cursor slides along one row.
  const enRangees = useAgrandissement() > AGRANDISSEMENT_POUR_UNE_RANGEE && !progression;
  const { rembourrage, rembourrageV, rayon, rayonPiste } = MESURES_SEGMENTS[compact ? 'compact' : 'normal'];

  const couleur = set.sombre ? set.secondaire : set.page;
  // On a track of its own colour the cursor is seen by its ring, which must not have that colour too.
  const anneau = set.filet === couleur ? set.piste : set.filet;
  const cerne = couleur === set[piste] ? anneau : undefined;
  const curseur = progression && largeur > 0 ? progression : undefined;

  return (
    <View
      {...FLECHES_DU_CLAVIER}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole={role === 'choix' ? 'radiogroup' : 'tablist'}
      onLayout={progression && ((event: LayoutChangeEvent) => setLargeur(event.nativeEvent.layout.width))}
      style={[
        styles.piste,
        enRangees && styles.enRangees,
        {
          paddingHorizontal: rembourrage,
          paddingVertical: rembourrageV,
          borderRadius: rayonPiste,
          backgroundColor: set[piste],
        },
        style,
      ]}
      testID={testID}
    >
      {curseur ? (
        <CurseurSegments
          cerne={cerne}
          couleur={couleur}
          dernier={options.length - 1}
          geometrie={geometrieCurseur(largeur, options.length, compact)}
          progression={curseur}
          rayon={rayon}
          testID={testID ? `${testID}-curseur` : 'segments-curseur'}
        />
      ) : null}
      {options.map((option) => (
        <SegmentV2
          choisi={option.cle === actif}
          compact={compact}
          desactive={desactive}
          key={option.cle}
          marque={curseur ? undefined : { backgroundColor: couleur, ...(cerne && contour(cerne)) }}
          onPress={() => onChange(option.cle)}
          option={option}
          role={role}
          selonContenu={selonContenu || enRangees}
          serres={serres}
          testID={testID && `${testID}-${option.cle}`}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  piste: { flexDirection: 'row', gap: ECART_SEGMENTS, borderCurve: 'continuous' },
  enRangees: { flexWrap: 'wrap' },
});
