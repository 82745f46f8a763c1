import type { FlatList, ScrollViewInstance } from 'react-native';
import { glisserALaSouris } from './glisserALaSouris';

/** `glisserALaSouris` for the `ref` of a list. */
export const followMouse = (list: Pick<FlatList, 'getNativeScrollRef'> | null) =>
  glisserALaSouris((list?.getNativeScrollRef() ?? null) as ScrollViewInstance | null);
