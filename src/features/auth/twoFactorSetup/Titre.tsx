import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

export function Titre({ titre, phrase }: { titre: string; phrase: string }) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <View style={styles.bloc}>
      <TexteV2 accessibilityRole="header" typo="titreEtat">
        {titre}
      </TexteV2>
      <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
        {phrase}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({ bloc: { gap: ESPACES_V2.m } });
