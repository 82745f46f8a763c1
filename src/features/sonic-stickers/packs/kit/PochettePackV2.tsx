import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';

interface PochettePackV2Props {
  uri?: string | null | undefined;
  taille: number;
  rayon: number;
  icone?: string;
  children?: ReactNode;
}

export function PochettePackV2({ uri, taille, rayon, icone = 'musical-notes-outline', children }: PochettePackV2Props) {
  const { secondaire, texteTertiaire } = useRefonteV2();
  return (
    <View style={[styles.cover, { width: taille, height: taille, borderRadius: rayon, backgroundColor: secondaire }]}>
      {uri ? (
        <OptimizedImage decodeWidth={taille} size={taille} uri={uri} />
      ) : (
        <Icon color={texteTertiaire} name={icone} size={Math.round(taille / 2.8)} />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'center', borderCurve: 'continuous', overflow: 'hidden' },
});
