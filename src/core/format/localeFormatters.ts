const numbers = new Map<string, Intl.NumberFormat>();
const dates = new Map<string, Intl.DateTimeFormat>();

/** Building a formatter costs more than a hundred uses of it, and rows of lists ask for one at each drawing. */
function kept<F>(formatters: Map<string, F>, key: string, build: () => F): F {
  const found = formatters.get(key) ?? build();
  formatters.set(key, found);
  return found;
}

export const formateurNombre = (locale: string) => kept(numbers, locale, () => new Intl.NumberFormat(locale));

export const formateurDate = (locale: string, options: Intl.DateTimeFormatOptions) =>
  kept(dates, `${locale}|${JSON.stringify(options)}`, () => new Intl.DateTimeFormat(locale, options));

export const localeIntl = (language: unknown) =>
  typeof language === 'string' && language.toLowerCase().startsWith('en') ? 'en-GB' : 'fr-FR';
