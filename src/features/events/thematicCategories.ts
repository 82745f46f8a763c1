import { type Row, rowsOf } from '#/core/api/servedRows';
import { type EventThematic, normalizeThematic } from './thematics';

/** A subject under the names that the server gives it. */
export interface ThematicCategory {
  key: EventThematic;
  labelFr: string;
  labelEn: string;
}

export interface CategoryCount {
  key: EventThematic;
  /** Of open events. */
  count: number;
}

/** What is shown without the server's list. */
export const CATEGORIES_THEMATIQUES_REPLI: readonly ThematicCategory[] = [
  { key: 'POLITICS', labelFr: 'Politique', labelEn: 'Politics' },
  { key: 'ENTERTAINMENT', labelFr: 'Divertissement', labelEn: 'Entertainment' },
  { key: 'SPORT', labelFr: 'Sport', labelEn: 'Sports' },
  { key: 'BUSINESS', labelFr: 'Business', labelEn: 'Business' },
  { key: 'TECH', labelFr: 'Tech', labelEn: 'Tech' },
  { key: 'CULTURE_SOCIETY', labelFr: 'Culture & Société', labelEn: 'Culture & Society' },
  { key: 'CRYPTO', labelFr: 'Crypto', labelEn: 'Crypto' },
  { key: 'ESPORTS_GAMING', labelFr: 'Esports & Gaming', labelEn: 'Esports & Gaming' },
  { key: 'SCIENCE_SPACE', labelFr: 'Science & Espace', labelEn: 'Science & Space' },
  { key: 'INSOLITE', labelFr: 'Insolite', labelEn: 'Offbeat' },
  { key: 'OTHER', labelFr: 'Autre', labelEn: 'Other' },
];

/** Reads each row as an entry or as nothing; the first entry of a key is the one that counts. */
function readRows<T extends { key: EventThematic }>(
  body: unknown,
  read: (key: EventThematic, row: Row) => T | null,
): T[] {
  const found = new Map<EventThematic, T>();
  for (const row of rowsOf(body)) {
    const key = typeof row.key === 'string' ? normalizeThematic(row.key) : null;
    const entry = key && !found.has(key) && read(key, row);
    if (entry) found.set(entry.key, entry);
  }
  return [...found.values()];
}

const textOf = (value: unknown) => (typeof value === 'string' && value.trim() ? value : null);

export const lireCategoriesThematiques = (body: unknown): ThematicCategory[] =>
  readRows(body, (key, row) => {
    const [french, english] = [textOf(row.labelFr), textOf(row.labelEn)];
    const [labelFr, labelEn] = [french ?? english, english ?? french];
    return labelFr && labelEn ? { key, labelFr, labelEn } : null;
  });

export const lireCompteursCategories = (body: unknown): CategoryCount[] =>
  readRows(body, (key, { count }) =>
    typeof count === 'number' && Number.isFinite(count) && count >= 0 ? { key, count: Math.floor(count) } : null,
  );

export const libelleThematique = ({ labelFr, labelEn }: ThematicCategory, language?: string | null) =>
  language?.toLowerCase().startsWith('en') ? labelEn : labelFr;

export function libelleDeCle(key: string, served: readonly ThematicCategory[], language?: string | null): string {
  const category = [...served, ...CATEGORIES_THEMATIQUES_REPLI].find((one) => one.key === key);
  return category ? libelleThematique(category, language) : key;
}
