import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { DISMISS_ON_DRAG } from '#/ui/lists/dismissOnDrag';

/** How every body of the search scrolls. */
export function useColonne() {
  const { bottom } = useSafeAreaInsets();
  return {
    contentContainerStyle: { paddingHorizontal: MESURES_V2.marge, paddingBottom: bottom + ESPACES_V2.xl },
    keyboardDismissMode: DISMISS_ON_DRAG,
    keyboardShouldPersistTaps: 'handled',
    showsVerticalScrollIndicator: false,
  } as const;
}
