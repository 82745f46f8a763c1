import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { PastilleRarete } from './PastilleRarete';

export const HAUTEUR_PLATEAU = 112;

interface CadreDeCarteProps {
  /** On its stage. */
  apercu: ReactNode;
  nom: string;
  meta: string;
  rarete: string;
  /** The footer. */
  children: ReactNode;
  testID: string;
  testIDMeta?: string;
}

/** The card of an item or a pack in a grid. The footers of one row line up. */
export function CadreDeCarte({ apercu, nom, meta, rarete, children, testID, testIDMeta }: CadreDeCarteProps) {
  const { carte, texteTertiaire } = useRefonteV2();
  const lignes = useTexteTresGrand() ? undefined : 2;
  return (
    <View style={[styles.carte, { backgroundColor: carte }]} testID={testID}>
      {apercu}
      <View style={styles.corps}>
        <TexteV2 numberOfLines={lignes} typo="titreCarte">
          {nom}
        </TexteV2>
        <View style={styles.meta} testID={testIDMeta}>
          <TexteV2 couleur={texteTertiaire} numberOfLines={lignes} style={styles.type} typo="meta">
            {meta}
          </TexteV2>
          <PastilleRarete rarete={rarete} />
        </View>
      </View>
      <View style={styles.pied}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  carte: {
    flexGrow: 1,
    gap: ESPACES_V2.ml,
    padding: ESPACES_V2.m,
    paddingBottom: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
  corps: { flexGrow: 1, gap: ESPACES_V2.xs, marginHorizontal: ESPACES_V2.xs },
  // The longest pills find no room beside the type: all stand under it, so that neighbours line up.
  meta: { alignItems: 'flex-start', gap: ESPACES_V2.s },
  type: { maxWidth: '100%' },
  pied: { marginHorizontal: ESPACES_V2.xs },
});
