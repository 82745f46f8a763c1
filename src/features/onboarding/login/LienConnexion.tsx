import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { MESURES_V2 } from '#/design/tokens/layout';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  libelle: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  testID: string;
  children: ReactNode;
}

/** A text that leads on, as high as a finger needs. */
export const LienConnexion = ({ libelle, onPress, style, testID, children }: Props) => (
  <Touchable
    accessibilityLabel={libelle}
    containerStyle={style}
    noScale
    onPress={onPress}
    style={styles.lien}
    testID={testID}
  >
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  lien: { minHeight: MESURES_V2.cible, justifyContent: 'center' },
});
