import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

/** Names what follows, on the edge of the page's free text. */
export function TitreDeBloc({ titre }: { titre: string }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2 accessibilityRole="header" couleur={texteTertiaire} style={styles.titre} typo="libelle">
      {titre}
    </TexteV2>
  );
}

const styles = StyleSheet.create({
  titre: { marginHorizontal: MESURES_V2.retraitTexte - MESURES_V2.marge, marginBottom: ESPACES_V2.m },
});
