import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

/** What happens, between what is said. */
export function LigneDeService({ children }: { children: ReactNode }) {
  const p = useRefonteV2();
  return (
    <View style={styles.ligne}>
      <View style={[styles.pastille, { backgroundColor: p.carte }]}>
        <TexteV2 align="center" couleur={p.texteSecondaire} typo="meta">
          {children}
        </TexteV2>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ligne: { alignItems: 'center', marginVertical: ESPACES_V2.s },
  pastille: {
    maxWidth: '90%',
    paddingHorizontal: ESPACES_V2.ml,
    paddingVertical: ESPACES_V2.xs,
    borderRadius: RAYONS_V2.bloc,
    borderCurve: 'continuous',
  },
});
