import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Matiere } from '#/design/color/materials';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { MatiereObsidienne } from '#/features/shop/art/MatiereObsidienne';

const RAYON = 18;

interface Props {
  /** Without it, the plain stone. */
  matiere: Matiere | null;
  /** Sits astride the top edge, `remontee` points of it above the card. */
  perche?: ReactNode;
  remontee: number;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export const CarteCeremonie = ({ matiere, perche, remontee, children, style, testID }: Props) => (
  <View style={[styles.carte, style]} testID={testID}>
    <MatiereObsidienne matiere={matiere} rayon={RAYON} sansFilet={!matiere} style={StyleSheet.absoluteFill} />
    <View style={[styles.perche, { marginTop: -remontee }]}>{perche}</View>
    {children}
  </View>
);

/** Holds a card above the middle of the screen. On a small one the room below it gives way, then it scrolls. */
export function SceneCeremonie({ roomBelow, children }: { roomBelow: number; children: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      contentContainerStyle={[styles.scene, { paddingTop: top + 60, paddingBottom: bottom }]}
      showsVerticalScrollIndicator={false}
    >
      <View style={styles.room} />
      {children}
      <View style={[styles.below, { maxHeight: roomBelow }]} />
      <View style={styles.room} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  carte: {
    marginHorizontal: 14,
    paddingHorizontal: ESPACES_V2.lx,
    paddingBottom: ESPACES_V2.lx,
    borderRadius: RAYON,
    borderCurve: 'continuous',
  },
  perche: { alignSelf: 'center' },
  scene: { flexGrow: 1 },
  room: { flexGrow: 1, minHeight: ESPACES_V2.l },
  below: { flexGrow: 2 },
});
