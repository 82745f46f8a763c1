import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TintTable } from '#/design/images/outcomeTints';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2 } from '#/design/tokens/layout';
import { couleurDuSegment } from './couleurDuSegment';
import { placesDesSegments, type SegmentDeJauge } from './segments';

interface BarreProps {
  segments: readonly SegmentDeJauge[];
  enTete: string | undefined;
  couleurs?: TintTable | null | undefined;
}

const { hauteur, ecart } = COMPOSANTS_V2.repartition;

export function Barre({ segments, enTete, couleurs }: BarreProps) {
  const p = useRefonteV2();
  const [largeur, setLargeur] = useState(0);
  return (
    <View
      aria-hidden
      onLayout={({ nativeEvent }) => setLargeur(Math.round(nativeEvent.layout.width))}
      style={styles.barre}
    >
      {largeur > 0
        ? placesDesSegments(segments, largeur, ecart).map(({ code, x, width }) => (
            <View
              key={code}
              style={[styles.segment, { left: x, width, backgroundColor: couleurDuSegment(code, enTete, couleurs, p) }]}
              testID={`chat-jauge-segment-${code}`}
            />
          ))
        : null}
    </View>
  );
}

const styles = StyleSheet.create({
  barre: { height: hauteur },
  segment: { position: 'absolute', top: 0, height: hauteur, borderRadius: hauteur / 2 },
});
