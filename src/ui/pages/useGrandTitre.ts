import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hauteurBarre } from './grandTitreGeometry';

interface SuiviDuDefilement {
  /** Both run on the UI thread. */
  surDefilement?: (decalage: number) => void;
  surFinDeGeste?: () => void;
}

/** How far a page has scrolled, for its titles and its bar. */
export function useGrandTitre({ surDefilement: onScrollWorklet, surFinDeGeste: onEndWorklet }: SuiviDuDefilement = {}) {
  const scrollY = useSharedValue(0);
  const scrollHandler = useAnimatedScrollHandler({
    onScroll: ({ contentOffset }) => {
      scrollY.set(contentOffset.y);
      onScrollWorklet?.(contentOffset.y);
    },
    onEndDrag: () => onEndWorklet?.(),
    onMomentumEnd: () => onEndWorklet?.(),
  });
  return { scrollY, scrollHandler };
}

/** What a page leaves free for the status bar. */
export const useReserveEnTete = () => useSafeAreaInsets().top;

/** What a page leaves free for the status bar and a bar that hides what is under it. */
export const useReserveSousLaBarre = () => useReserveEnTete() + hauteurBarre();
