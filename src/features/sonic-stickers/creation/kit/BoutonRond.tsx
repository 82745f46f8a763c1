import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';

interface BoutonRondProps {
  icone: string;
  libelle: string;
  onPress: () => void;
  testID: string;
}

export function BoutonRond({ icone, libelle, onPress, testID }: BoutonRondProps) {
  const { secondaire, texte } = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={libelle}
      onPress={() => onPress()}
      style={[styles.disc, { backgroundColor: secondaire }]}
      testID={testID}
    >
      <Icon color={texte} name={icone} size={20} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: MESURES_V2.cible,
    height: MESURES_V2.cible,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.rond,
  },
});
