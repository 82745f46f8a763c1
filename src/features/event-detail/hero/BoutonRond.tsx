import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { SUR_IMAGE_V2 } from '#/design/tokens/colors';
import { MESURES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';
import { HEROS_V2 } from './herosV2';

interface BoutonRondProps {
  icone: string;
  taille?: number;
  libelle: string;
  /** The page lies below it, not the photo. */
  surPage?: boolean;
  actif?: boolean;
  onPress: () => void;
  testID?: string;
}

const MARGE = (MESURES_V2.cible - HEROS_V2.bouton) / 2;

export function BoutonRond({ icone, taille = 18, libelle, surPage = false, actif, onPress, testID }: BoutonRondProps) {
  const p = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={libelle}
      hitSlop={MARGE}
      onPress={() => onPress()}
      style={[styles.rond, { backgroundColor: surPage ? p.secondaire : SUR_IMAGE_V2.boutonRondDense }]}
      testID={testID}
    >
      <Icon active={actif} color={surPage ? p.texte : SUR_IMAGE_V2.texte} name={icone} size={taille} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  rond: {
    width: HEROS_V2.bouton,
    height: HEROS_V2.bouton,
    borderRadius: HEROS_V2.bouton / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
