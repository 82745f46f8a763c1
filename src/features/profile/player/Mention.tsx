import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { margeTactile } from '#/ui/button/buttonLook';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  libelle: string;
  icone?: string;
  onPress?: () => void;
  occupe?: boolean;
  /** What a screen reader says instead of the label. */
  etiquette?: string;
  indice?: string;
  pleineLargeur?: boolean;
  /** Of its row, against 1 for each of its neighbours. */
  part?: number;
  testID: string;
}

/** A state in the place of a button: friends, followed, request sent. */
export function Mention(props: Props) {
  const {
    libelle,
    icone = 'checkmark',
    onPress,
    occupe = false,
    etiquette,
    indice,
    pleineLargeur,
    part = 1,
    testID,
  } = props;
  const { anneauVide, texteSecondaire } = useRefonteV2();
  const read = { accessibilityLabel: etiquette ?? libelle, testID };
  const place = pleineLargeur ? styles.whole : [styles.share, { flex: part }];
  const chip = (
    <View style={[styles.chip, contour(anneauVide)]}>
      <Icon color={texteSecondaire} name={icone} size={18} />
      <TexteV2
        couleur={texteSecondaire}
        numberOfLines={pleineLargeur ? undefined : 1}
        style={styles.label}
        typo="bouton"
      >
        {libelle}
      </TexteV2>
    </View>
  );
  if (!onPress) {
    return (
      <View {...read} accessible style={place}>
        {chip}
      </View>
    );
  }
  return (
    <Touchable
      {...read}
      accessibilityHint={indice}
      accessibilityState={{ busy: occupe, disabled: occupe }}
      containerStyle={place}
      disabled={occupe}
      hitSlop={margeTactile(HAUTEURS_V2.bouton)}
      onPress={() => onPress()}
    >
      {chip}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  whole: { alignSelf: 'stretch' },
  share: { flex: 1, minWidth: 0 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.m,
    minHeight: HAUTEURS_V2.bouton,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.rond,
  },
  label: { flexShrink: 1 },
});
