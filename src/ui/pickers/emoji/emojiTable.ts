export const GROUPES_ORDONNES = [
  'smileys',
  'people',
  'animals',
  'food',
  'travel',
  'activities',
  'objects',
  'symbols',
  'flags',
] as const;

export type SectionId = (typeof GROUPES_ORDONNES)[number] | 'recents';

/** As `tools/emoji.ts` writes it. */
export interface EmojiTable {
  groupes: { id: SectionId; emojis: [glyph: string, label: string, keywords: string, toned?: string[]][] }[];
}

export interface EntreeEmoji {
  emoji: string;
  libelle: string;
  mots: string;
  /** For the skin tones 1 to 5. */
  tons?: readonly string[];
}

export interface GroupeEmoji {
  id: SectionId;
  emojis: EntreeEmoji[];
}

/** 0 is the yellow glyph. */
export const TONS = [0, 1, 2, 3, 4, 5];

export const construireGroupes = ({ groupes }: EmojiTable): GroupeEmoji[] =>
  groupes.map(({ id, emojis }) => ({
    id,
    emojis: emojis.map(([emoji, libelle, mots, tons]) => ({ emoji, libelle, mots, ...(tons && { tons }) })),
  }));

export const langueDesDonnees = (language: string | undefined) =>
  language?.toLowerCase().startsWith('en') ? 'en' : 'fr';

/** Every glyph, toned ones too, with its entry. */
export const indexerParEmoji = (groups: readonly GroupeEmoji[]) =>
  new Map(
    groups
      .flatMap(({ emojis }) => emojis)
      .flatMap((entry) => [entry.emoji, ...(entry.tons ?? [])].map((glyph) => [glyph, entry] as const)),
  );

export const avecTon = ({ emoji, tons }: EntreeEmoji, tone: number) => tons?.[tone - 1] ?? emoji;

export const variantes = (entry: EntreeEmoji) => TONS.map((tone) => avecTon(entry, tone));

export const tonDe = ({ tons }: EntreeEmoji, glyph: string) => (tons?.indexOf(glyph) ?? -1) + 1;
