import { FlashList, type FlashListProps, type FlashListRef, type ListRenderItem } from '@shopify/flash-list';
import { type ComponentType, type ReactNode, type Ref, useState } from 'react';
import Animated, { type ScrollHandlerProcessed } from 'react-native-reanimated';
import { steadyRows, steadyShared } from './steadyRows';

export type LongListRef<Item> = FlashListRef<Item>;

export interface RowProps<Item, Shared = undefined> {
  item: Item;
  shared: Shared;
}

type Taken = 'renderItem' | 'extraData' | 'keyExtractor' | 'getItemType' | 'onScroll' | 'drawDistance';

export interface LongListProps<Item, Shared> extends Omit<FlashListProps<Item>, Taken> {
  ref?: Ref<LongListRef<Item>>;
  /** A component of the module, in `memo`. It is recycled: what it keeps in `useState`, the next item inherits. */
  Row: ComponentType<RowProps<Item, Shared>>;
  /** What all rows need alike, such as what a press does. Every row is drawn again when a value in it, but an `on…`, changes. */
  shared?: Shared;
  keyOf: (item: Item) => string;
  /** Rows of one type are recycled into each other: they must have the same tree. */
  typeOf?: (item: Item) => string;
  /** From `useAnimatedScrollHandler`: scrolling is followed on the UI thread. */
  onScroll?: ScrollHandlerProcessed;
}

const DRAW_DISTANCE = 250;
/** The next page is asked for this many screens before the end, so that a fast finger doesn't meet it. */
const SCREENS_AHEAD = 3;

type RecyclerProps<Item> = Omit<FlashListProps<Item>, 'onScroll'> &
  Pick<LongListProps<Item, never>, 'ref' | 'onScroll'>;

const Recycler = Animated.createAnimatedComponent(FlashList) as unknown as <Item>(
  props: RecyclerProps<Item>,
) => ReactNode;

/** A hook of its own: worked out beside the list's other props, it would be made anew whenever one of them is. */
function useRenderItem<Item, Shared>(Row: ComponentType<RowProps<Item, Shared>>, shared: Shared): ListRenderItem<Item> {
  'use memo';
  return ({ item }) => <Row item={item} shared={shared} />;
}

/** The list of everything that can grow long. */
export function LongList<Item, Shared = undefined>({
  Row,
  shared,
  keyOf,
  typeOf,
  data,
  ...list
}: LongListProps<Item, Shared>) {
  const [keepRows] = useState(steadyRows<Item>);
  const [keepShared] = useState(steadyShared<Shared>);
  const renderItem = useRenderItem(Row, keepShared(shared as Shared));
  return (
    <Recycler
      keyboardShouldPersistTaps="handled"
      onEndReachedThreshold={SCREENS_AHEAD}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      {...list}
      data={keepRows(data, keyOf)}
      drawDistance={DRAW_DISTANCE}
      getItemType={typeOf}
      keyExtractor={keyOf}
      renderItem={renderItem}
    />
  );
}
