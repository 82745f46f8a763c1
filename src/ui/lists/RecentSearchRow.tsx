import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  term: string;
  label: string;
  removeLabel: string;
  onChoose: (term: string) => void;
  onRemove: (term: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** An earlier search: to make again, or to forget. */
export function RecentSearchRow({ term, label, removeLabel, onChoose, onRemove, style }: Props) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={[styles.row, style]}>
      <Touchable accessibilityLabel={label} flat noScale onPress={() => onChoose(term)} style={styles.search}>
        <Icon color={texteTertiaire} name="time-outline" size={18} />
        <TexteV2 numberOfLines={2} style={styles.term}>
          {term}
        </TexteV2>
      </Touchable>
      <Touchable accessibilityLabel={removeLabel} flat onPress={() => onRemove(term)} style={styles.remove}>
        <Icon color={texteTertiaire} name="close" size={18} />
      </Touchable>
    </View>
  );
}

const { cible } = MESURES_V2;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  search: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, minHeight: cible },
  term: { flex: 1 },
  remove: { width: cible, height: cible, marginRight: -ESPACES_V2.l, alignItems: 'center', justifyContent: 'center' },
});
