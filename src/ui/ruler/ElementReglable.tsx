import type { ReactNode } from 'react';
import { type AccessibilityActionEvent, View } from 'react-native';
import { useStore } from '#/core/createStore';
import { formatZuv } from '#/core/format/amounts';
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
      tabIndex={inactive ? -1 : 0}
      testID={testID}
    >
      {children}
    </View>
  );
}
