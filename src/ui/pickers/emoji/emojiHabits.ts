import { keyValue } from '#/platform/keyValue';
import { TONS } from './emojiTable';

export const CLE_RECENTS = '@zebrolan_emoji_recents';
export const CLE_TON = '@zebrolan_emoji_ton';
export const RECENTS_MAX = 16;

const ignore = () => {};

export const ajouterRecent = (recents: readonly string[], glyph: string) =>
  [glyph, ...recents.filter((other) => other !== glyph)].slice(0, RECENTS_MAX);

export async function chargerRecents(): Promise<string[]> {
  try {
    const stored: unknown = JSON.parse((await keyValue.getItem(CLE_RECENTS)) ?? '[]');
    return Array.isArray(stored) ? stored.filter((glyph) => typeof glyph === 'string').slice(0, RECENTS_MAX) : [];
  } catch {
    return [];
  }
}

export const sauverRecents = (recents: readonly string[]) =>
  keyValue.setItem(CLE_RECENTS, JSON.stringify(recents.slice(0, RECENTS_MAX))).catch(ignore);

export async function chargerTon(): Promise<number> {
  const stored = await keyValue.getItem(CLE_TON).catch(ignore);
  return TONS.find((tone) => String(tone) === stored) ?? 0;
}

export const sauverTon = (tone: number) => keyValue.setItem(CLE_TON, String(tone)).catch(ignore);
