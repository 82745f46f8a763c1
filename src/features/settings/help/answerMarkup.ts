/**
 * Parses the light markup of help answers and can also reduce it to plain text. The text is cut
 * into sections at blank lines, each section is read line by line into paragraph and list blocks,
 * and the text of each block is cut into bold and plain pieces. texteBrut runs the same parser and
 * then drops markers and bold, so both readings agree on where a block starts.
 */
interface Morceau {
  texte: string;
  gras: boolean;
}

interface Item {
  /** "•", or the number as it was written. */
  puce: string;
  morceaux: Morceau[];
}

type BlocDeReponse = { type: 'paragraphe'; morceaux: Morceau[] } | { type: 'liste'; items: Item[] };

/**
 * The \s* takes in line breaks too, so several blank lines in a row, with or without spaces in
 * them, make one break and leave no empty section between.
 */
const SECTIONS = /\n\s*\n/;
/**
 * Whitespace is required after the dash or the dot, so "-rien" and "1.5 ZUV" remain text. The
 * first group is the number, unset for a dash, and the second is the item's content.
 */
const ITEM = /^\s*(?:-|(\d+)\.)\s+(.*)$/;

/**
 * Splitting puts plain text at even places and bold at odd ones: "**Block** stops" gives "",
 * "Block" and " stops". The empty pieces must be dropped after the map, since removing them sooner
 * would shift the places and turn bold into plain.
 */
export const morceauxEnGras = (texte: string): Morceau[] =>
  texte
    .split('**')
    .map((morceau, place) => ({ texte: morceau, gras: place % 2 === 1 }))
    .filter((morceau) => morceau.texte !== '');

/**
 * Reads one section from top to bottom. Text lines gather in paragraphe until an item or the end
 * of the section closes them, so the blocks come out in the order they were written.
 */
function blocsDeSection(section: string) {
  const blocs: BlocDeReponse[] = [];
  let paragraphe: string[] = [];
  // Does nothing when no text is waiting, so it can be called at any point without adding an empty
  // paragraph.
  const fermer = () => {
    if (paragraphe.length > 0) blocs.push({ type: 'paragraphe', morceaux: morceauxEnGras(paragraphe.join('\n')) });
    paragraphe = [];
  };
  const ajouter = (item: Item) => {
    const dernier = blocs.at(-1);
    // An item joins the last list only if no text came in between. With "- a", "b", "- c", the
    // waiting "b" is written out first and "c" opens a new list; without the length check "c"
    // would join "a" and "b" would land after both.
    if (paragraphe.length === 0 && dernier?.type === 'liste') dernier.items.push(item);
    else {
      fermer();
      blocs.push({ type: 'liste', items: [item] });
    }
  };
  for (const ligne of section.split('\n').filter((une) => une.trim())) {
    // exec gives null for a line that is not an item; the empty array then leaves item undefined,
    // which the next line tests for.
    const [item, numero, contenu = ''] = ITEM.exec(ligne) ?? [];
    if (item === undefined) paragraphe.push(ligne.trim());
    else ajouter({ puce: numero ? `${numero}.` : '•', morceaux: morceauxEnGras(contenu) });
  }
  // Text after the last item, or a section with no item at all, is still waiting here and would be
  // lost without this call.
  fermer();
  return blocs;
}

/** A help answer is plain text with **bold**, lists and paragraphs. */
export const blocsDeReponse = (texte: string) => texte.split(SECTIONS).flatMap(blocsDeSection);

const sansGras = (morceaux: readonly Morceau[]) => morceaux.map((morceau) => morceau.texte).join('');

/**
 * For an answer such as "Tap **Export**\n\n- One\n- Two" this gives "Tap Export", a blank line,
 * then "One" and "Two" on lines of their own. The numbers of a numbered list are dropped along
 * with the bullets.
 */
export const texteBrut = (texte: string) =>
  blocsDeReponse(texte)
    .map((bloc) =>
      bloc.type === 'paragraphe'
        ? sansGras(bloc.morceaux)
        : bloc.items.map((item) => sansGras(item.morceaux)).join('\n'),
    )
    .join('\n\n');
