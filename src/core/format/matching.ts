import { plier } from './plier';
import { newestFirst } from './relativeDates';

const RECENTS_MAX = 30;
const POINTS_DE_SUSPENSION = '…';

export interface ElementDeRecherche {
  id: string;
  texte: string;
  /** The kind of a shared thing, in words. It is searched too. */
  genre: string | null;
  auteur: string;
  createdAt: string;
}

/** `origine` says for each unit of `plie` where in the text it came from, and ends with the text's length. */
function foldWithPositions(texte: string) {
  let plie = '';
  let position = 0;
  const origine: number[] = [];
  for (const character of texte) {
    plie += plier(character);
    while (origine.length < plie.length) origine.push(position);
    position += character.length;
  }
  origine.push(texte.length);
  return { plie, origine };
}

export const plierRequete = (requete: string) => foldWithPositions(requete.trim()).plie;

/** Folding a whole text is quicker than letter by letter, and differs only by the Greek sigma that ends a word. */
const contains = (texte: string, folded: string) => plier(texte.replaceAll('Σ', 'σ')).includes(folded);

export const contientRequete = (texte: string, requete: string) => contains(texte, plierRequete(requete));

export function decouperOccurrences(texte: string, requete: string) {
  const folded = plierRequete(requete);
  const pieces: { texte: string; trouve: boolean }[] = [];
  let done = 0;
  const cutAt = (end: number | undefined, trouve: boolean) => {
    if (end === undefined || end <= done) return;
    pieces.push({ texte: texte.slice(done, end), trouve });
    done = end;
  };
  if (folded) {
    const { plie, origine } = foldWithPositions(texte);
    for (let at = plie.indexOf(folded); at >= 0; at = plie.indexOf(folded, at + folded.length)) {
      cutAt(origine[at], false);
      cutAt(origine[at + folded.length], true);
    }
  }
  cutAt(texte.length, false);
  return pieces;
}

const isSecondHalf = (unit: number) => unit >= 0xdc00 && unit <= 0xdfff;

/** The text from a word shortly before its first match. */
export function extraitAutour(texte: string, requete: string, avant = 40) {
  const folded = plierRequete(requete);
  if (!folded) return texte;
  const { plie, origine } = foldWithPositions(texte);
  const cut = (origine[plie.indexOf(folded)] ?? 0) - avant;
  if (cut <= 0) return texte;
  const space = texte.lastIndexOf(' ', cut - 1);
  const wholeCut = isSecondHalf(texte.charCodeAt(cut)) ? cut - 1 : cut;
  return POINTS_DE_SUSPENSION + texte.slice(space < 0 ? wholeCut : space + 1);
}

/** Newest first. Without a query, the latest few. */
export function filtrerResultats(elements: readonly ElementDeRecherche[], requete: string) {
  const folded = plierRequete(requete);
  if (!folded) return [...elements].sort(newestFirst).slice(0, RECENTS_MAX);
  return elements.filter(({ texte, genre }) => contains(genre ? `${texte} ${genre}` : texte, folded)).sort(newestFirst);
}
