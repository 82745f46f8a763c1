import { sum } from '#/core/sum';
import { PROFIL_VERRE } from '#/design/tokens/surfaceColors';

const { maximum, maximumDeuxLignes, seuilDeuxLignes, interligne, interlettrage } = PROFIL_VERRE.pseudo;

const run = (characters: string, widths: number[]) =>
  [...characters].map((one, place) => [one, widths[place]] as const);

/** In thousandths of an em, of the poster's face. Another face needs another table, or long names overflow. */
const CHASSES = new Map([
  ...run('0123456789', [703, 470, 665, 662, 670, 686, 638, 551, 684, 643]),
  ...run('ABCDEFGHIJKLM', [750, 710, 745, 723, 628, 609, 751, 724, 310, 637, 705, 592, 927]),
  ...run('NOPQRSTUVWXYZ', [753, 788, 679, 781, 706, 695, 615, 708, 751, 1038, 715, 650, 610]),
  ...run('abcdefghijklm', [609, 647, 615, 647, 620, 464, 647, 621, 294, 355, 666, 328, 907]),
  ...run('nopqrstuvwxyz', [621, 633, 647, 647, 440, 586, 462, 618, 633, 859, 671, 603, 598]),
  ...run('_', [563]),
]);
const SPACE = 300;
const EMOJI = 1300;
const UNKNOWN = 800;

const LARGEST_SCALE = 1.2;
const USABLE_WIDTH = 0.97;
/** A break between words wins over the middle while the middle cut is at least this wide beside it. */
const WORD_BREAK_BONUS = 0.8;

export function chasse(character: string) {
  if (character === ' ') return SPACE;
  return character.length > 1 ? EMOJI : (CHASSES.get(character) ?? UNKNOWN);
}

export const largeurEnEm = (text: string) => sum([...text].map((one) => chasse(one) / 1000 + interlettrage));

export function coupeA(characters: readonly string[], position: number) {
  const lignes = [characters.slice(0, position), characters.slice(position)].map((line) => line.join('').trim());
  return { lignes, largeur: Math.max(...lignes.map(largeurEnEm)) };
}

export function meilleureCoupe(characters: readonly string[]) {
  const narrowest = (breaksAfter: (before: string, after: string) => boolean) =>
    characters
      .flatMap((after, at) => {
        const isCandidate = at >= 2 && at <= characters.length - 2 && breaksAfter(characters[at - 1] ?? '', after);
        return isCandidate ? coupeA(characters, at) : [];
      })
      .sort((one, other) => one.largeur - other.largeur)[0];

  const atSpace = narrowest((before) => before === ' ');
  if (atSpace) return atSpace;
  const middle = coupeA(characters, Math.ceil(characters.length / 2));
  const atWord = narrowest((before, after) => before === '_' || /^[a-z][A-Z]$/.test(before + after));
  return atWord && middle.largeur / atWord.largeur >= WORD_BREAK_BONUS ? atWord : middle;
}

export interface PseudoAjuste {
  lignes: string[];
  taille: number;
  interligne: number;
  interlettrage: number;
}

const fitted = (lignes: string[], taille: number): PseudoAjuste => ({
  lignes,
  taille,
  interligne: Math.ceil(taille * interligne),
  interlettrage: taille * interlettrage,
});

/** The name as large as its place allows. Nothing is measured, so the header knows its height before it is drawn. */
export function miseEnPseudo(pseudo: string, place: number, textScale: number): PseudoAjuste {
  const sizeOf = (width: number, ceiling: number) =>
    Math.floor(Math.min(ceiling * Math.min(textScale, LARGEST_SCALE), (USABLE_WIDTH * place) / width));
  const characters = [...pseudo];
  const onOneLine = sizeOf(largeurEnEm(pseudo), maximum);
  if (onOneLine >= seuilDeuxLignes || characters.length < 2) return fitted([pseudo], onOneLine);
  const cut = meilleureCoupe(characters);
  const onTwoLines = sizeOf(cut.largeur, maximumDeuxLignes);
  return onTwoLines > onOneLine ? fitted(cut.lignes, onTwoLines) : fitted([pseudo], onOneLine);
}
