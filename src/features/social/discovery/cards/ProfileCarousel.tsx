import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { glisserALaSouris } from '#/ui/controls/glisserALaSouris';

const GAP = ESPACES_V2.ml;
const keyOf = ({ id }: { id: string }) => id;

interface Props<Profile> {
  profiles: readonly Profile[];
  /** Of one card. */
  width: number;
  renderCard: (profile: Profile) => ReactElement;
  lastCard?: ReactElement;
  testID?: string;
}

/** Members side by side. It stands in lists that are scrolled fast, so it draws only the cards near the screen. */
export function ProfileCarousel<Profile extends { id: string }>({
  profiles,
  width,
  renderCard,
  lastCard,
  testID,
}: Props<Profile>) {
  return (
    <FlatList
      contentContainerStyle={styles.cards}
      data={profiles}
      decelerationRate="fast"
      horizontal
      initialNumToRender={3}
      keyExtractor={keyOf}
      ListFooterComponent={lastCard}
      maxToRenderPerBatch={4}
      ref={(list) => glisserALaSouris(list?.getNativeScrollRef() as Parameters<typeof glisserALaSouris>[0])}
      renderItem={({ item }) => renderCard(item)}
      showsHorizontalScrollIndicator={false}
      // Android cuts an interval to whole pixels, and the error would grow with each card.
      snapToOffsets={profiles.map((_, place) => place * (width + GAP))}
      testID={testID}
      windowSize={3}
    />
  );
}

const styles = StyleSheet.create({ cards: { gap: GAP, paddingHorizontal: MESURES_V2.marge } });
