export interface Library {
  nom: string;
  version: string;
  /** An SPDX expression. */
  licence: string;
  mentions: string[];
}

export const identifiantsLicence = (expression: string) =>
  expression
    .replace(/[()]/g, ' ')
    .split(/\s(?:AND|OR|WITH)\s/)
    .map((part) => part.trim())
    .filter(Boolean);

/** The largest first. */
export function sectionsParLicence(libraries: readonly Library[]) {
  return [...new Set(libraries.map(({ licence }) => licence))]
    .map((licence) => ({
      licence,
      data: libraries.filter((one) => one.licence === licence).sort((a, b) => a.nom.localeCompare(b.nom)),
    }))
    .sort((a, b) => b.data.length - a.data.length || a.licence.localeCompare(b.licence));
}

/** Each licence that a library names and whose text we have, once. */
export const licencesWithText = (libraries: readonly Library[], texts: Record<string, string>) =>
  [...new Set(libraries.flatMap(({ licence }) => identifiantsLicence(licence)))].filter((id) =>
    Object.hasOwn(texts, id),
  );
