import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { filet } from '#/design/tokens/colors';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';

const { haut, bas, cotes } = COMPOSANTS_V2.actionCollee;

interface ActionColleeProps {
  /** One under the other. */
  enPile?: boolean;
  children?: ReactNode;
}

/** The actions of a page, held at its bottom edge and above the keyboard. */
export function ActionCollee({ enPile = false, children }: ActionColleeProps) {
  const p = useRefonteV2();
  const { bottom } = useSafeAreaInsets();
  const clavier = useKeyboardState((etat) => etat.isVisible);
  return (
    <View
      style={[
        styles.barre,
        enPile ? styles.pile : styles.rangee,
        filet(p.filet, 'haut'),
        { backgroundColor: p.page, paddingBottom: clavier ? haut : Math.max(bottom, bas) },
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  barre: { gap: ESPACES_V2.m, paddingTop: haut, paddingHorizontal: cotes },
  rangee: { flexDirection: 'row' },
  pile: { flexDirection: 'column' },
});
