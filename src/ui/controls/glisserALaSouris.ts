import type { ScrollViewInstance } from 'react-native';

/** For the `ref` of a row that scrolls sideways. A finger needs no help. */
export function glisserALaSouris(_defilant: ScrollViewInstance | null) {}
