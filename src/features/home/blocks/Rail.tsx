import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { followMouse } from '#/ui/controls/followMouse';

export const LARGEUR_CARTE = 330;
const PAS = LARGEUR_CARTE + ESPACES_V2.m;

const cleDe = ({ id }: { id: string }) => id;
const placeDe = (_: unknown, index: number) => ({ length: PAS, offset: PAS * index, index });

/** Cards side by side, made as they come near. */
export function Rail<Item extends { id: string }>({
  items,
  carte,
}: {
  items: readonly Item[];
  carte: (item: Item) => ReactElement;
}) {
  return (
    <FlatList
      contentContainerStyle={styles.rail}
      data={items}
      decelerationRate="fast"
      getItemLayout={placeDe}
      horizontal
      initialNumToRender={2}
      keyExtractor={cleDe}
      ref={followMouse}
      renderItem={({ item }) => <View style={styles.place}>{carte(item)}</View>}
      showsHorizontalScrollIndicator={false}
      // Android cuts an interval to whole pixels, and the error would grow with each card.
      snapToOffsets={items.map((_, place) => place * PAS)}
      windowSize={5}
    />
  );
}

const styles = StyleSheet.create({
  rail: { paddingLeft: MESURES_V2.marge, paddingRight: MESURES_V2.marge - ESPACES_V2.m },
  place: { flexGrow: 1, width: PAS, paddingRight: ESPACES_V2.m },
});
