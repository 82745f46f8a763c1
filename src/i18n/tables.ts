import en from './en/index';
import fr from './fr/index';
import { espacerFrancais } from './frenchSpacing';

type Table = Record<string, string>;

/** French has a third plural form, for round millions. It reads like the second one. */
function withMany(table: Table): Table {
  const all = { ...table };
  for (const [key, text] of Object.entries(table)) {
    if (key.endsWith('_other')) all[`${key.slice(0, -'_other'.length)}_many`] ??= text;
  }
  return all;
}

const spaced = Object.fromEntries(Object.entries(fr as Table).map(([key, text]) => [key, espacerFrancais(text)]));

export const tables = { fr: { translation: withMany(spaced) }, en: { translation: withMany(en) } };
