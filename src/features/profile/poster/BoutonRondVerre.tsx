import { StyleSheet } from 'react-native';
import { PROFIL_VERRE, SUR_IMAGE_V2, VERRE } from '#/design/tokens/surfaceColors';
import { contour } from '#/design/tokens/surfaceStyles';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  icone: string;
  libelle: string;
  onPress: () => void;
  testID?: string;
}

export const BoutonRondVerre = ({ icone, libelle, onPress, testID }: Props) => (
  <Touchable accessibilityLabel={libelle} hitSlop={4} onPress={() => onPress()} style={styles.disc} testID={testID}>
    <Icon color={VERRE.texte} name={icone} size={20} />
  </Touchable>
);

const styles = StyleSheet.create({
  disc: {
    width: PROFIL_VERRE.bouton,
    height: PROFIL_VERRE.bouton,
    borderRadius: PROFIL_VERRE.bouton / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SUR_IMAGE_V2.boutonRondDense,
    ...contour(VERRE.contourPanneau),
  },
});
