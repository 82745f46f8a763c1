import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';

export interface ActionEntete {
  /** For the screen reader: the button shows its icon alone. */
  libelle: string;
  icone: string;
  onPress: () => void;
  testID?: string | undefined;
}

export function BoutonEntete({ libelle, icone, onPress, testID }: ActionEntete) {
  const { texte } = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={libelle}
      haptic="none"
      noScale
      onPress={onPress}
      style={styles.bouton}
      testID={testID}
    >
      <Icon color={texte} name={icone} size={22} />
    </Touchable>
  );
}

const { boutonEntete: cote } = MESURES_V2;

const styles = StyleSheet.create({
  bouton: { width: cote, height: cote, borderRadius: RAYONS_V2.rond, alignItems: 'center', justifyContent: 'center' },
});
