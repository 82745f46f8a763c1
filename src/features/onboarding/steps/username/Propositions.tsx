import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';

interface PropositionsProps {
  noms: readonly string[];
  /** How each is written; the name alone when absent. */
  libelle?: ((nom: string) => string) | undefined;
  onChoisir: (nom: string) => void;
}

const parLeNom = (nom: string) => nom;

/** Names to take with one touch. */
export const Propositions = ({ noms, libelle = parLeNom, onChoisir }: PropositionsProps) => (
  <View style={styles.noms}>
    {noms.map((nom) => (
      <BoutonV2
        key={nom}
        libelle={libelle(nom)}
        onPress={() => onChoisir(nom)}
        taille="petit"
        testID={`username-suggestion-${nom}`}
      />
    ))}
  </View>
);

// Its place stays when it is empty: what stands below doesn't move while somebody types.
const styles = StyleSheet.create({
  noms: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.m, minHeight: HAUTEURS_V2.boutonPetit },
});
