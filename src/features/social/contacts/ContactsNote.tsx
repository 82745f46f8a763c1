import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

export function ContactsNote({ text }: { text: string }) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <View accessibilityLiveRegion="polite" style={styles.note}>
      <Icon color={texteSecondaire} name="information-circle" size={18} />
      <TexteV2 couleur={texteSecondaire} style={styles.words} typo="corpsSerre">
        {text}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    paddingVertical: ESPACES_V2.m,
    paddingHorizontal: MESURES_V2.marge,
  },
  words: { flex: 1 },
});
