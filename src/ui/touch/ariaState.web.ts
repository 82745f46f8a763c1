import type { AccessibilityRole, AccessibilityState } from 'react-native';

/** What browsers call "chosen", by role. The other roles have no such state. */
const CHOISI: Partial<Record<AccessibilityRole, string>> = {
  button: 'aria-pressed',
  checkbox: 'aria-checked',
  radio: 'aria-checked',
  switch: 'aria-checked',
  tab: 'aria-selected',
};

/** Browsers read the state of a control from these properties alone, and refuse those that its role doesn't have. */
export function etatAria(state: AccessibilityState | undefined, role?: AccessibilityRole) {
  const choisi = role ? CHOISI[role] : 'aria-checked';
  return {
    'aria-busy': state?.busy,
    'aria-disabled': state?.disabled,
    'aria-expanded': state?.expanded,
    ...(choisi && { [choisi]: state?.checked ?? state?.selected }),
  };
}
