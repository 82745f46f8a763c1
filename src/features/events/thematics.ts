/** The server's subjects, in its own order. */
export const THEMATICS = [
  'SPORT',
  'POLITICS',
  'ENTERTAINMENT',
  'BUSINESS',
  'TECH',
  'OTHER',
  'ESPORTS_GAMING',
  'CRYPTO',
  'SCIENCE_SPACE',
  'CULTURE_SOCIETY',
  'INSOLITE',
] as const;

export type EventThematic = (typeof THEMATICS)[number];

export const EventThematic = Object.fromEntries(THEMATICS.map((key) => [key, key])) as {
  [Key in EventThematic]: Key;
};

/** « sport » and « esports-gaming » as the server's key; `null` for any other word. */
export function normalizeThematic(word: string | null | undefined): EventThematic | null {
  const key = (word ?? '').toUpperCase().replaceAll('-', '_');
  return THEMATICS.find((thematic) => thematic === key) ?? null;
}
