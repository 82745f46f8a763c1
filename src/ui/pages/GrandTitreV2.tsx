import { type LayoutChangeEvent, StyleSheet } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

interface GrandTitreV2Props {
  titre: string;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** The large title with which a list starts. */
export const GrandTitreV2 = ({ titre, onLayout }: GrandTitreV2Props) => (
  <TexteV2 accessibilityRole="header" numberOfLines={2} onLayout={onLayout} style={styles.titre} typo="titreEntree">
    {titre}
  </TexteV2>
);

const styles = StyleSheet.create({
  titre: { marginHorizontal: MESURES_V2.retraitTexte, marginBottom: ESPACES_V2.ml },
});
