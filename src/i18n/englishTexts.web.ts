let texts: Record<string, string> | undefined;

export const englishTexts = () => texts;

/** Most members never download them. */
export async function loadEnglish() {
  texts ??= (await import('./en/index')).en;
}
