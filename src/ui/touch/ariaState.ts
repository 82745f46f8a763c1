import type { AccessibilityRole, AccessibilityState } from 'react-native';

/** Browsers read the state of a control from these properties alone, phones from both. */
export const etatAria = (state: AccessibilityState | undefined, _role?: AccessibilityRole) => ({
  'aria-busy': state?.busy,
  'aria-checked': state?.checked,
  'aria-disabled': state?.disabled,
  'aria-expanded': state?.expanded,
  'aria-selected': state?.selected,
});
