import { createContext, use } from 'react';
import type { SharedValue } from 'react-native-reanimated';

/** What the list of a tab needs in order to carry the banner away as it scrolls. */
export interface Folding {
  /** How far the banner has slid, from 0 to `range`. */
  offset: SharedValue<number>;
  range: number;
  /** The height left to the list under the folded banner. */
  room: number;
  refresh: () => Promise<unknown>;
}

export const FoldingContext = createContext<Folding | null>(null);

export function useFolding() {
  const folding = use(FoldingContext);
  if (!folding) throw new Error('A league list must stand in a FoldingPage');
  return folding;
}
