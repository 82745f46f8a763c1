import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { OBSIDIENNE } from '#/design/tokens/surfaceColors';
import { TexteV2 } from '#/ui/text/TexteV2';
import { toile } from './canvas';

const TRAIT_CITATION = 'rgba(255,255,255,0.3)';
export const BOITE_CITATION = { flex: 1, minWidth: 0 };

export const CadreCitation = ({ children }: { children: ReactNode }) => (
  <View style={styles.cadre} testID="statut-citation">
    <View style={styles.trait} />
    {children}
  </View>
);

/** The caption of something shared. */
export const CitationStatut = ({ texte, lignes }: { texte: string; lignes: number }) => (
  <View style={toile.inerte}>
    <CadreCitation>
      <TexteV2 couleur={OBSIDIENNE.texte} numberOfLines={lignes} style={BOITE_CITATION} typo="legendeStatutForte">
        {`« ${texte} »`}
      </TexteV2>
    </CadreCitation>
  </View>
);

const styles = StyleSheet.create({
  cadre: { flexDirection: 'row', gap: 10 },
  trait: { width: 2, borderRadius: RAYONS_V2.rond, backgroundColor: TRAIT_CITATION },
});
