import { StyleSheet, View } from 'react-native';
import { MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { type ActionEntete, BoutonEntete } from './BoutonEntete';
import { BoutonRetour } from './BoutonRetour';

export interface EnTeteReglagesProps {
  titre: string;
  onRetour: () => void;
  actions?: readonly ActionEntete[];
  testIDRetour?: string;
}

/** The header of a settings page whose title stays in place. */
export const EnTeteReglages = ({ titre, onRetour, actions = [], testIDRetour }: EnTeteReglagesProps) => (
  <View style={styles.entete}>
    <BoutonRetour onRetour={onRetour} testID={testIDRetour} />
    <TexteV2 accessibilityRole="header" numberOfLines={1} style={styles.titre} typo="titreSection">
      {titre}
    </TexteV2>
    {actions.map((action) => (
      <BoutonEntete key={action.libelle} {...action} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  entete: { flexDirection: 'row', alignItems: 'center', height: MESURES_V2.entete },
  titre: { flex: 1 },
});
