import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { RoleV2 } from '#/design/tokens/textRoles';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable, type TouchableProps } from '#/ui/touch/Touchable';

interface LienV2Props
  extends Pick<
    TouchableProps,
    | 'accessibilityHint'
    | 'accessibilityLabel'
    | 'accessibilityRole'
    | 'accessibilityState'
    | 'containerStyle'
    | 'noScale'
    | 'testID'
  > {
  libelle: string;
  onPress: () => void;
  couleur?: string;
  typo?: RoleV2;
  /** After the words. */
  icone?: string;
}

const AUTOUR = { top: 12, bottom: 12, left: 8, right: 8 };

/** A few words to press, no higher than the line they stand on; a finger finds them further out. */
export function LienV2({ libelle, onPress, couleur, typo = 'corpsSerreFort', icone, ...touche }: LienV2Props) {
  const { texte } = useRefonteV2();
  const encre = couleur ?? texte;
  return (
    <Touchable accessibilityLabel={libelle} {...touche} hitSlop={AUTOUR} onPress={() => onPress()} style={styles.lien}>
      <TexteV2 couleur={encre} typo={typo}>
        {libelle}
      </TexteV2>
      {icone ? <Icon color={encre} name={icone} size={14} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({ lien: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.xs } });
