import { StyleSheet } from 'react-native';
import { OBSIDIENNE } from '#/design/tokens/colors';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

/** The side that somebody holds in a klash. */
export function CampKlash({ libelle, fort = false }: { libelle: string; fort?: boolean }) {
  if (!libelle) return null;
  return (
    <TexteV2
      couleur={fort ? OBSIDIENNE.surTexte : OBSIDIENNE.texte}
      numberOfLines={1}
      style={[styles.pastille, { backgroundColor: fort ? OBSIDIENNE.texte : OBSIDIENNE.translucide }]}
      typo="metaGras"
    >
      {libelle}
    </TexteV2>
  );
}

const styles = StyleSheet.create({
  pastille: {
    flexShrink: 1,
    maxWidth: '100%',
    paddingHorizontal: 7,
    paddingVertical: 1,
    borderRadius: RAYONS_V2.pastille,
    borderCurve: 'continuous',
  },
});
