import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';

export interface Oeil {
  /** The secret can be read now. */
  visible: boolean;
  onBasculer: () => void;
  libelle: string;
  testID?: string | undefined;
}

export function BoutonOeil({ visible, onBasculer, libelle, testID }: Oeil) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <Touchable accessibilityLabel={libelle} noScale onPress={onBasculer} style={styles.bouton} testID={testID}>
      <Icon color={texteTertiaire} name={visible ? 'eye-off-outline' : 'eye-outline'} size={18} />
    </Touchable>
  );
}

const { cible } = MESURES_V2;

const styles = StyleSheet.create({
  bouton: { width: cible, height: cible, alignItems: 'center', justifyContent: 'center' },
});
