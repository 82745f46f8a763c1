import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { TexteV2 } from '#/ui/text/TexteV2';
import { BoutonRetour } from './BoutonRetour';

interface ActionEntete {
  /** For the screen reader: the button shows its icon alone. */
  libelle: string;
  icone: string;
  onPress: () => void;
  testID?: string | undefined;
}

interface EnTeteReglagesProps {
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
  entete: {
    flexDirection: 'row',
    alignItems: 'center',
    height: MESURES_V2.entete,
    paddingHorizontal: ESPACES_V2.micro,
  },
  titre: { flex: 1, marginLeft: ESPACES_V2.m },
});
