import { en } from './en/index';
import { fr } from './fr/index';
import { espacerFrancais } from './frenchSpacing';

type Table = Record<string, string>;

const asWritten = (text: string) => text;

/** One pass over thousands of texts, since every start waits for it. */
function build(texts: Table, set: (text: string) => string) {
  const translation: Table = {};
  for (const key in texts) {
    const text = set(texts[key] ?? '');
    translation[key] = text;
    // French has a third plural form, for round millions. It reads like the second one.
    if (key.endsWith('_other')) translation[`${key.slice(0, -'_other'.length)}_many`] ??= text;
  }
  return { translation };
}

let french: ReturnType<typeof build> | undefined;
let english: ReturnType<typeof build> | undefined;

/** A language is put together when its first text is asked for: a start pays for one, not for both. */
export const tables = {
  get fr() {
    french ??= build(fr, espacerFrancais);
    return french;
  },
  get en() {
    english ??= build(en, asWritten);
    return english;
  },
};
