import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface LienTexteProps {
  libelle: string;
  onPress: () => void;
  testID: string;
}

/** A row that leads out of the app. */
export function LienTexte({ libelle, onPress, testID }: LienTexteProps) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityRole="link"
      noScale
      onPress={onPress}
      style={styles.rangee}
      testID={testID}
    >
      <TexteV2 style={styles.libelle} typo="corpsFort">
        {libelle}
      </TexteV2>
      <Icon color={texteTertiaire} name="arrow-up-right" size={18} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: MESURES_V2.cible + ESPACES_V2.m,
    paddingHorizontal: ESPACES_V2.l,
    paddingVertical: ESPACES_V2.m,
  },
  libelle: { flex: 1 },
});
