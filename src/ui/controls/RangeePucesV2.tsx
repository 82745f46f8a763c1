import { Children, type ReactNode, useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { complementDeCible } from './cible';
import { CibleComplete } from './cibleComplete';
import { glisserALaSouris } from './glisserALaSouris';

interface RangeePucesV2Props {
  children: ReactNode;
  /** Gives each chip a whole touch target without making the row higher. */
  cibleComplete?: boolean;
  /** The chip to bring into view when the row is first shown. */
  choisie?: number;
}

export function RangeePucesV2({ children, cibleComplete = false, choisie = -1 }: RangeePucesV2Props) {
  const defilant = useRef<ScrollViewInstance>(null);
  const montree = useRef(false);

  const montrer = ({ nativeEvent }: LayoutChangeEvent) => {
    if (montree.current) return;
    montree.current = true;
    const x = Math.max(0, nativeEvent.layout.x - MESURES_V2.marge);
    if (x > 0) defilant.current?.scrollTo({ x, animated: false });
  };

  const puces =
    choisie < 0
      ? children
      : Children.map(Children.toArray(children), (puce, index) => (
          <View onLayout={index === choisie ? montrer : undefined}>{puce}</View>
        ));

  return (
    <ScrollView
      contentContainerStyle={styles.contenu}
      horizontal
      ref={(vue) => {
        defilant.current = vue;
        glisserALaSouris(vue);
      }}
      showsHorizontalScrollIndicator={false}
      style={[styles.rangee, cibleComplete && styles.debordante]}
    >
      <CibleComplete value={cibleComplete}>{puces}</CibleComplete>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  rangee: { flexGrow: 0 },
  // The targets reach over the neighbours, and have to lie above them to be touched there.
  debordante: { marginVertical: -complementDeCible(HAUTEURS_V2.puce), zIndex: 1 },
  contenu: { paddingHorizontal: MESURES_V2.marge, gap: ESPACES_V2.m },
});
