import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';

interface PointsDePageProps {
  nombre: number;
  /** From 0. */
  actif: number;
}

const POINT = 4;
const ACTIF = 16;

/** Which page of a carousel one looks at. */
export function PointsDePage({ nombre, actif }: PointsDePageProps) {
  const { texte, piste } = useRefonteV2();
  if (nombre < 2) return null;
  return (
    <View aria-hidden style={styles.points}>
      {Array.from({ length: nombre }, (_, page) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place.
          key={page}
          style={[
            styles.point,
            page === actif ? { width: ACTIF, backgroundColor: texte } : { width: POINT, backgroundColor: piste },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  points: { flexDirection: 'row', justifyContent: 'center', gap: ESPACES_V2.xs },
  point: { height: POINT, borderRadius: POINT / 2 },
});
