import type { ReactNode } from 'react';
import { type AccessibilityActionEvent, StyleSheet, View } from 'react-native';
import { useStore } from '#/core/createStore';
import { formatZuv } from '#/core/format/amounts';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { Moteur } from './moteur';

interface Props {
  moteur: Moteur;
  label: string;
  min: number;
  max: number;
  gain: boolean;
  desactive: boolean;
  inactive: boolean;
  testID: string;
  children: ReactNode;
}

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

const TOUCHES: Record<string, 1 | -1 | 'min' | 'max'> = {
  ArrowRight: 1,
  ArrowUp: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
  Home: 'min',
  End: 'max',
};

/** The ruler as a screen reader and a keyboard know it. */
export function ElementReglable({ moteur, label, min, max, gain, desactive, inactive, testID, children }: Props) {
  const amount = useStore(moteur.courant);
  return (
    <View
      accessibilityActions={desactive ? undefined : ACTIONS}
      accessibilityLabel={label}
      accessibilityRole="adjustable"
      accessible
      aria-disabled={desactive}
      aria-valuemax={max}
      aria-valuemin={min}
      aria-valuenow={amount}
      aria-valuetext={formatZuv(amount * 100, { signe: gain })}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
        moteur.ajuster(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      onKeyDown={(event) => {
        const step = TOUCHES[event.nativeEvent.key];
        if (!step) return;
        event.preventDefault();
        moteur.ajuster(step);
      }}
      style={styles.element}
      tabIndex={inactive ? -1 : 0}
      testID={testID}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // The well would cut off the ring that a browser draws around what the keyboard moves.
  element: { marginHorizontal: ESPACES_V2.xs, borderRadius: RAYONS_V2.bouton },
});
