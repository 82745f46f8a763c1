import { obsidienneDark, obsidienneLight } from './obsidian';
import { rolesClassiques } from './shapes';

const dark = rolesClassiques(obsidienneDark, true);

/** For what is coloured outside the theme: the notification channel, the notice of the entry screens. */
export const darkColors = {
  ...dark,
  brand: { ...dark.brand, accent: '#10B981' },
  text: { ...dark.text, muted: '#A0B0C4' },
};

export const lightColors: typeof darkColors = rolesClassiques(obsidienneLight, false);
