import { useEffect } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { hauteurDuClavier, suivreEcran } from '#/ui/sheets/hauteurDuClavier.web';
import { lastKeyboardHeight, rememberKeyboardHeight } from './keyboardArea';

/** A browser tells how much of the page the keyboard hides, once it has come. */
export function useKeyboardHeights() {
  const liveKb = useSharedValue(0);
  const rememberedKb = useSharedValue(lastKeyboardHeight());
  useEffect(
    () =>
      suivreEcran(() => {
        const height = hauteurDuClavier();
        liveKb.set(height);
        if (height <= 0) return;
        rememberedKb.set(height);
        rememberKeyboardHeight(height);
      }),
    [liveKb, rememberedKb],
  );
  return { liveKb, rememberedKb };
}
