import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

/** While a file is on its way. */
export function UploadBar({ label }: { label: string }) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <View accessibilityLiveRegion="polite" style={styles.bar} testID="chat-envoi-fichier">
      <ActivityIndicator aria-hidden color={texteSecondaire} size="small" />
      <TexteV2 couleur={texteSecondaire} typo="meta">
        {label}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    paddingTop: ESPACES_V2.m,
    paddingHorizontal: MESURES_V2.marge,
  },
});
