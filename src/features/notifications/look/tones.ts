import { obsidienneDark, obsidienneLight } from '#/design/palette/obsidian';
import type { Palette } from '#/design/palette/palette';

type Tone = 'gain' | 'perte' | 'neutre';

/** The type counts as it was served, with its case. */
export function tonDeNotification(type: string): Tone {
  if (['bet_won', 'BET_WON', 'BET_WON_P2P', 'BET_WON_POOL'].includes(type)) return 'gain';
  return type === 'bet_lost' || type === 'BET_LOST' ? 'perte' : 'neutre';
}

export const couleursDuTon = ({ status, role, surfaces, text }: Palette, ton: Tone, isDark: boolean) =>
  ({
    gain: { fond: status.successBg, encre: role.accentText },
    perte: { fond: status.errorBg, encre: (isDark ? obsidienneDark : obsidienneLight).semantic.lossText },
    neutre: { fond: surfaces.strong, encre: text.secondary },
  })[ton];
