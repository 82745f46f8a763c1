import { StyleSheet } from 'react-native';
import { SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import { BANNIERE_LIGUE, ON_IMAGE_BUTTON } from '#/features/leagues/page/banner/bannerMeasures';
import { complementDeCible } from '#/ui/controls/cible';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  icone: string;
  /** For the screen reader. */
  libelle: string;
  onPress: () => void;
  noScale?: boolean;
  testID: string;
}

const { bouton } = BANNIERE_LIGUE;

export const BoutonRondImage = ({ icone, libelle, onPress, noScale, testID }: Props) => (
  <Touchable
    accessibilityLabel={libelle}
    hitSlop={complementDeCible(bouton)}
    noScale={noScale}
    onPress={() => onPress()}
    style={styles.disc}
    testID={testID}
  >
    <Icon color={SUR_IMAGE_V2.texte} name={icone} size={20} />
  </Touchable>
);

const styles = StyleSheet.create({
  disc: {
    ...ON_IMAGE_BUTTON,
    width: bouton,
    height: bouton,
    borderRadius: bouton / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
