import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { complementDeCible } from '#/ui/controls/cible';
import { Icon, type IconName } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

export type Support = 'page' | 'obsidienne';

const SIZES = {
  page: { square: 40, height: HAUTEURS_V2.boutonPetit, icon: 18 },
  obsidienne: { square: 34, height: 34, icon: 17 },
};

export interface RelationControlProps {
  /** Words on a fill, a check mark with words, or an icon alone. */
  shape: 'button' | 'mention' | 'square';
  libelle?: string;
  icone?: IconName;
  /** What a screen reader says. */
  etiquette: string;
  indice?: string;
  fond?: string;
  encre: string;
  support?: Support;
  /** Without it, the control only tells how things stand. */
  onPress?: () => void;
  enCours?: boolean;
  /** A spinner takes the place of the words while it is busy. */
  spins?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The one drawing behind every follow and friend control. */
export function RelationControl({
  shape,
  libelle,
  icone = 'checkmark',
  etiquette,
  indice,
  fond,
  encre,
  support = 'page',
  onPress,
  enCours = false,
  spins = false,
  style,
  testID,
}: RelationControlProps) {
  const { square, height, icon } = SIZES[support];
  const isSquare = shape === 'square';
  const frame = [
    styles.control,
    isSquare ? { width: square } : styles[shape],
    { minHeight: height, backgroundColor: fond },
    style,
  ];
  const content =
    spins && enCours ? (
      <ActivityIndicator color={encre} size="small" />
    ) : (
      <>
        {shape === 'button' ? null : <Icon color={encre} name={icone} size={isSquare ? icon : 15} />}
        {isSquare ? null : (
          <TexteV2
            couleur={encre}
            numberOfLines={1}
            style={styles.words}
            typo={shape === 'mention' ? 'corpsSerreFort' : 'boutonPetit'}
          >
            {libelle}
          </TexteV2>
        )}
      </>
    );

  if (!onPress) {
    return (
      <View accessibilityLabel={etiquette} accessibilityRole="image" accessible style={frame} testID={testID}>
        {content}
      </View>
    );
  }
  const [beyond, beside] = [complementDeCible(height), isSquare ? 2 : 0];
  return (
    <Touchable
      accessibilityHint={indice}
      accessibilityLabel={etiquette}
      accessibilityState={{ busy: enCours, disabled: enCours }}
      disabled={enCours}
      flat
      hitSlop={{ top: beyond, bottom: beyond, left: beside, right: beside }}
      onPress={() => onPress()}
      style={frame}
      testID={testID}
    >
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  control: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', borderRadius: RAYONS_V2.bouton },
  button: { paddingHorizontal: ESPACES_V2.l },
  mention: { gap: ESPACES_V2.s, paddingHorizontal: ESPACES_V2.xs },
  words: { flexShrink: 1 },
});
