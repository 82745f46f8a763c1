import { englishTexts } from './englishTexts';
import { espacerFrancais } from './frenchSpacing';
import { frenchTexts } from './frenchTexts';

type Table = Record<string, string | undefined>;

const NONE: Table = {};

/** Each French text is spaced at its first use: a start reads a hundred of several thousand. */
const french = new Proxy<Table>(
  {},
  {
    get(spaced, key) {
      if (typeof key !== 'string' || key in spaced) return Reflect.get(spaced, key);
      // French has a third plural form, for round millions. It reads like the second one.
      const fr = frenchTexts();
      const text = fr[key] ?? fr[key.replace(/_many$/, '_other')];
      if (text !== undefined) spaced[key] = espacerFrancais(text);
      return spaced[key];
    },
  },
);

export const tables = {
  fr: { translation: french },
  get en() {
    return { translation: englishTexts() ?? NONE };
  },
};
