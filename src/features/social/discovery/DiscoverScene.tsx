import { useEffect, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { useAnimatedStyle } from 'react-native-reanimated';
import type { SceneProps } from '#/features/social/sceneProps';
import { showKeyboard } from '#/ui/controls/showKeyboard';
import { EchelleEtendue } from '#/ui/text/textScale';
import { ContenuDecouvrir } from './ContenuDecouvrir';

/** The discover content under the chrome of the Social tab, with which its own leaves and returns. */
export function DiscoverScene({
  actif,
  chromeTopPadding: haut,
  chromeTranslateY,
  onScrollWorklet,
  onScrollEndWorklet,
  onHauteurChrome,
  onChromePinChange: onEpingle,
  onRegisterSearch,
}: SceneProps) {
  const field = useRef<TextInputInstance>(null);
  const styleChrome = useAnimatedStyle(() => ({ transform: [{ translateY: chromeTranslateY.get() }] }));
  useEffect(() => onRegisterSearch(() => showKeyboard(field.current)), [onRegisterSearch]);
  return (
    <EchelleEtendue>
      <ContenuDecouvrir
        champRef={field}
        hote={{ haut, styleChrome, onScrollWorklet, onScrollEndWorklet, onHauteurChrome, onEpingle, actif }}
      />
    </EchelleEtendue>
  );
}
