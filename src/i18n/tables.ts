import { en } from './en/index';
import { fr } from './fr/index';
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

const spaced = (table: Table): Table =>
  Object.fromEntries(Object.entries(table).map(([key, text]) => [key, espacerFrancais(text)]));

let french: { translation: Table } | undefined;
let english: { translation: Table } | undefined;

/** A language is put together when its first text is asked for: a start pays for one, not for both. */
export const tables = {
  get fr() {
    french ??= { translation: withMany(spaced(fr)) };
    return french;
  },
  get en() {
    english ??= { translation: withMany(en) };
    return english;
  },
};
