import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  text: string;
  ink: string;
  icon: string | null;
  testID: string;
}

/** The line under a field that says how it stands. */
export const FieldNote = ({ text, ink, icon, testID }: Props) => (
  <View accessibilityLiveRegion="polite" style={styles.note} testID={testID}>
    {icon ? <Icon color={ink} name={icon} size={16} /> : null}
    <TexteV2 couleur={ink} style={styles.text} typo="meta">
      {text}
    </TexteV2>
  </View>
);

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.s,
    marginTop: ESPACES_V2.s,
    marginHorizontal: ESPACES_V2.xs,
  },
  text: { flex: 1 },
});
