import { StyleSheet } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { HAUTEURS } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';

interface BoutonRondProps {
  icone: string;
  libelle: string;
  onPress: () => void;
}

export function BoutonRond({ icone, libelle, onPress }: BoutonRondProps) {
  const { secondaire, texte } = useRefonte();
  return (
    <Touchable
      accessibilityLabel={libelle}
      hitSlop={6}
      onPress={() => onPress()}
      style={[styles.rond, { backgroundColor: secondaire }]}
    >
      <Icon color={texte} name={icone} size={16} weight="bold" />
    </Touchable>
  );
}

const DIAMETRE = HAUTEURS.petitBouton;

const styles = StyleSheet.create({
  rond: {
    width: DIAMETRE,
    height: DIAMETRE,
    borderRadius: DIAMETRE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
