import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { TexteV2 } from '#/ui/text/TexteV2';

interface RowFrameProps {
  libelle: string;
  sousTexte?: string | undefined;
  premiere: boolean;
  faded?: boolean;
  leading?: ReactNode;
  /** Under the texts. */
  below?: ReactNode;
  /** At the end of the row. */
  children?: ReactNode;
  testID?: string | undefined;
}

export const spokenRow = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(', ');

export function RowFrame({ libelle, sousTexte, premiere, faded, leading, below, children, testID }: RowFrameProps) {
  const set = useRefonteV2();
  return (
    <View style={[styles.row, !premiere && filet(set.filet, 'haut'), faded && styles.faded]} testID={testID}>
      {leading}
      <View style={styles.texts}>
        <TexteV2 typo="corpsFort">{libelle}</TexteV2>
        {sousTexte ? (
          <TexteV2 couleur={set.texteTertiaire} typo="meta">
            {sousTexte}
          </TexteV2>
        ) : null}
        {below}
      </View>
      {children}
    </View>
  );
}

const { ecart, rembourrageH, rembourrageV } = COMPOSANTS_V2.rangee;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ecart,
    minHeight: HAUTEURS_V2.rangee,
    paddingVertical: rembourrageV,
    paddingHorizontal: rembourrageH,
  },
  faded: { opacity: 0.5 },
  texts: { flex: 1, minWidth: 0 },
});
