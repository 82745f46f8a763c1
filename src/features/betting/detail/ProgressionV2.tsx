import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { EtapeDuPari } from '#/features/betting/model/progression';
import { Etape } from './Etape';

interface ProgressionProps {
  etapes: readonly EtapeDuPari[];
  /** Opens an opponent. Without it nothing can be pressed. */
  onAdversaire?: ((id: string) => void) | undefined;
}

/** The life of a bet, step by step. */
export function ProgressionV2({ etapes, onAdversaire }: ProgressionProps) {
  const { carte } = useRefonteV2();
  return (
    <View style={[styles.progression, { backgroundColor: carte }]} testID="detail-pari-progression">
      {etapes.map((etape, place) => (
        <Etape
          derniere={place === etapes.length - 1}
          e={etape}
          key={etape.cle}
          onAdversaire={onAdversaire}
          premiere={place === 0}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  progression: {
    marginHorizontal: MESURES_V2.marge,
    paddingVertical: ESPACES_V2.s,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
});
