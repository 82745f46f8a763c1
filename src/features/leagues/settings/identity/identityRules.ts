import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { LIGUE_NOM_MIN } from '#/features/leagues/leagueRules';

/** In code points. */
export const EMOJI_LIGUE_MAX = 10;
export const EMOJI_TILE = 44;

const MOST_SHORTCUTS = 6;

export const isValidName = (name: string) => name.trim().length >= LIGUE_NOM_MIN;

export const emojiDeLigueAccepte = (text: string) => [...text].length <= EMOJI_LIGUE_MAX;

/** The tiles that fit across the page, less the one that opens all emojis. */
export function nombreDeRaccourcis(windowWidth: number) {
  const tiles = Math.floor((windowWidth - 2 * MESURES_V2.marge + ESPACES_V2.m) / (EMOJI_TILE + ESPACES_V2.m));
  return Math.max(1, Math.min(MOST_SHORTCUTS, tiles - 1));
}
