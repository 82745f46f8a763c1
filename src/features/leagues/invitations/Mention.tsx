import type { ViewProps } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

export function CheckedLine({ texte, ...view }: ViewProps & { texte: string }) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <View {...view} style={styles.line}>
      <Icon color={texteSecondaire} name="checkmark" size={15} />
      <TexteV2 couleur={texteSecondaire} style={styles.text} typo="corpsSerre">
        {texte}
      </TexteV2>
    </View>
  );
}

/** A confirmation that a screen reader says as soon as it shows. */
export const Mention = ({ texte }: { texte: string }) => (
  <CheckedLine accessibilityLiveRegion="polite" testID="rejoindre-mention" texte={texte} />
);

const styles = StyleSheet.create({
  line: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s },
  text: { flexShrink: 1 },
});
