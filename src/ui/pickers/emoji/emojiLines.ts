import type { EntreeEmoji, GroupeEmoji, SectionId } from './emojiTable';

export const COLONNES = 8;

export type LigneEmoji =
  { type: 'titre'; cle: string; section: SectionId } | { type: 'rangee'; cle: string; emojis: EntreeEmoji[] };

export const construireRangees = (entries: readonly EntreeEmoji[], group: string, columns = COLONNES): LigneEmoji[] =>
  Array.from({ length: Math.ceil(entries.length / columns) }, (_, row) => ({
    type: 'rangee',
    cle: `r:${group}:${row}`,
    emojis: entries.slice(row * columns, (row + 1) * columns),
  }));

export const construireLignes = (groups: readonly GroupeEmoji[], columns = COLONNES): LigneEmoji[] =>
  groups
    .filter(({ emojis }) => emojis.length > 0)
    .flatMap(({ id, emojis }): LigneEmoji[] => [
      { type: 'titre', cle: `t:${id}`, section: id },
      ...construireRangees(emojis, id, columns),
    ]);

/** The recents come first, each in the tone in which it was picked. */
export function sectionsParDefaut(
  groups: readonly GroupeEmoji[],
  recents: readonly string[],
  index: ReadonlyMap<string, EntreeEmoji>,
): GroupeEmoji[] {
  const emojis = recents.flatMap((emoji) => {
    const entry = index.get(emoji);
    return entry ? [{ emoji, libelle: entry.libelle, mots: entry.mots }] : [];
  });
  return [{ id: 'recents', emojis }, ...groups];
}
