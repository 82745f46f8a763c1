/*
 * A button that steps once when tapped and repeatedly when held. Pressing in sets `isHeld`, whose
 * effect runs the timers; lifting or being disabled clears it and so stops them. A ref remembers
 * whether the hold has already stepped, so the press that ends it adds nothing.
 */
import { memo, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { complementDeCible } from '#/ui/controls/cible';
import { Icon } from '#/ui/icon/Icon';
import { Pressable } from '#/ui/touch/Pressable';
import { styleTactile, ZoneElargie } from '#/ui/touch/pressPlatform';

/**
 * Held for 600 ms, the button steps at about 400, 490 and 580, and lifting adds no fourth step.
 */
const REPEAT_AFTER_MS = 400;
const REPEAT_EVERY_MS = 90;
const AROUND = complementDeCible(HAUTEURS_V2.bouton);

export const fondDuPas = ({ piste, secondaire }: RefonteV2Colors, pressed: boolean) => (pressed ? piste : secondaire);

interface BoutonPasProps {
  icone: string;
  libelle: string;
  desactive: boolean;
  onPas: () => void;
  testID?: string;
}

/** A tap makes one step; held, it goes on stepping. */
export const BoutonPas = memo(function BoutonPas({ icone, libelle, desactive, onPas, testID }: BoutonPasProps) {
  const colors = useRefonteV2();
  const [isHeld, setHeld] = useState(false);
  // A ref, because changing it need not draw the button again.
  const hasRepeated = useRef(false);
  // A button that is disabled under the finger may never hear it lift.
  if (desactive && isHeld) setHeld(false);

  // Reads the `onPas` of the latest render without being a dependency of the effect. Otherwise a
  // new callback after each step would restart the delay, and the steps would build on an old
  // value.
  const repeat = useEffectEvent(() => {
    hasRepeated.current = true;
    onPas();
  });
  useEffect(() => {
    if (!isHeld) return;
    let interval: ReturnType<typeof setInterval> | undefined;
    const delay = setTimeout(() => {
      repeat();
      interval = setInterval(() => repeat(), REPEAT_EVERY_MS);
    }, REPEAT_AFTER_MS);
    return () => {
      clearTimeout(delay);
      // Still undefined when the finger lifts before the first repeat, which clearInterval
      // accepts.
      clearInterval(interval);
    };
  }, [isHeld]);

  return (
    <Pressable
      accessibilityLabel={libelle}
      accessibilityRole="button"
      countsTaps
      disabled={desactive}
      hitSlop={AROUND}
      onPress={() => {
        // A short tap makes its step here, on release.
        if (!hasRepeated.current) onPas();
        // Cleared here as well, so a press that arrives with no press-in before it is not
        // swallowed.
        hasRepeated.current = false;
      }}
      onPressIn={() => {
        hasRepeated.current = false;
        setHeld(true);
      }}
      onPressOut={() => setHeld(false)}
      style={[styleTactile, styles.button, { backgroundColor: fondDuPas(colors, isHeld) }]}
      testID={testID}
      unstable_pressDelay={0}
    >
      <ZoneElargie marge={AROUND} />
      <Icon color={desactive ? colors.desactive : colors.texte} name={icone} size={18} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  button: {
    width: HAUTEURS_V2.bouton,
    height: HAUTEURS_V2.bouton,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.bouton,
    borderCurve: 'continuous',
  },
});
