import type { EntreeEmoji, GroupeEmoji } from './emojiTable';
import { normaliser } from './normaliser';

const labels = new WeakMap<EntreeEmoji, string>();

function labelOf(entry: EntreeEmoji) {
  const label = labels.get(entry) ?? normaliser(entry.libelle);
  labels.set(entry, label);
  return label;
}

const bare = (glyph: string) => glyph.replaceAll('\uFE0F', '');
const beginsWords = (tokens: readonly string[], words: string) =>
  tokens.every((token) => ` ${words}`.includes(` ${token}`));

/** From 1, the label itself, to 5, a label that has nothing of the query. */
function rankOf(label: string, query: string, tokens: readonly string[]) {
  if (label === query) return 1;
  if (label.split(' ').includes(query)) return 2;
  if (label.startsWith(query)) return 3;
  return beginsWords(tokens, label) ? 4 : 5;
}

/** An emoji is found by its keywords or its own glyph; its label decides only how early it comes. */
export function rechercher(groups: readonly GroupeEmoji[], typed: string, limit = 64): EntreeEmoji[] {
  const glyph = bare(typed.trim());
  const query = normaliser(typed);
  const tokens = query.split(' ');
  const ranks: EntreeEmoji[][] = [[], [], [], [], [], []];
  for (const entry of groups.flatMap(({ emojis }) => emojis)) {
    if (bare(entry.emoji) === glyph) ranks[0]?.push(entry);
    else if (query && beginsWords(tokens, entry.mots)) ranks[rankOf(labelOf(entry), query, tokens)]?.push(entry);
  }
  return ranks.flat().slice(0, limit);
}
