import { StyleSheet } from 'react-native';
import { TexteV2 } from '#/ui/text/TexteV2';

export const TitreResultat = ({ texte }: { texte: string }) => (
  <TexteV2 accessibilityRole="header" style={styles.titre} typo="titreFeuille">
    {texte}
  </TexteV2>
);

const styles = StyleSheet.create({ titre: { textAlign: 'center' } });
