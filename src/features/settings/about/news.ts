import { fieldsOf, listOf } from '#/core/api/servedRows';
import { espacerFrancais } from '#/i18n/frenchSpacing';
import written from './news.json';

/** A batch that is written wrongly is left out. */
export const lireEntrees = (value: unknown) =>
  listOf(value)
    .map(fieldsOf)
    .flatMap(({ date, titre, points }) =>
      typeof date === 'string' && typeof titre === 'string' && Array.isArray(points)
        ? { date, titre, points: points.map(String) }
        : [],
    );

/** Newest first. They stand apart from the other texts, which are all loaded at the start. */
export const newsIn = (language: string) =>
  language.startsWith('en')
    ? lireEntrees(written.en)
    : lireEntrees(written.fr).map((batch) => ({ ...batch, points: batch.points.map(espacerFrancais) }));
