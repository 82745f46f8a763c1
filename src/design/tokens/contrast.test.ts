/*
 * Checks that the colour tokens keep enough contrast to be read. The tables pair inks with the
 * grounds they appear on, and tooFaint measures each pair in all four V2 sets. Separate tests
 * cover camp fills, translucent pills over photos and the cards whose colours are fixed. A new ink
 * or ground is checked only once it is added to a table.
 */
import { contraste, depuisHex, melanger, type Triplet } from '#/design/color/colorMaths';
import {
  CAMPS_V2,
  CLAIR_V2,
  CLAIR_V2_CONTRASTE,
  CONVERSATION,
  DENSITES_CAMP_V2,
  ENCRE_BULLE_MIENNE_V2,
  OBSIDIENNE,
  PIECE_JOINTE,
  type RefonteV2Colors,
  SOMBRE_V2,
  SOMBRE_V2_CONTRASTE,
  SUR_IMAGE_V2,
  SUR_PHOTO,
  VERRE,
} from './colors';

/**
 * The field sombre tells whether a set is dark and is not a colour, so it can't be measured.
 */
type Key = Exclude<keyof RefonteV2Colors, 'sombre'>;

const PAGES: Key[] = ['page', 'carte', 'tuile', 'feuille', 'surFeuille', 'secondaire', 'capsule'];
const CHATS: Key[] = ['carteConversation', 'fondConversation', 'bulleSalon'];

/** Every ink with the grounds that it is read on. */
const TEXTS: [Key[], Key[]][] = [
  [
    ['texte', 'texteSecondaire', 'texteTertiaire'],
    [...PAGES, ...CHATS, 'selection'],
  ],
  [['texte'], ['piste', 'selectionRemplie']],
  [['surBulleSienne', 'texteSecondaire', 'texteTertiaire'], ['bulleSienne']],
  [['vertTexte', 'urgence', 'erreur', 'or'], PAGES],
  [['vertTexte'], ['selection', 'selectionRemplie']],
  [['urgence'], ['urgenceFond']],
  [['surEncre'], ['encre']],
  [['surVert'], ['vert']],
];
/**
 * Shapes are held to 3 where text needs 4.5, so an ink such as vert may stand here without being
 * listed as a text.
 */
const GLYPHS: [Key[], Key[]][] = [
  [
    ['anneauVide', 'vert', 'vertContour', 'encre'],
    ['page', 'carte', 'tuile', 'feuille', 'surFeuille', 'secondaire'],
  ],
  [['finAppel'], ['page']],
];

/**
 * The property names become the test titles, so a failure tells which set it comes from.
 */
const SETS = { SOMBRE_V2, CLAIR_V2, SOMBRE_V2_CONTRASTE, CLAIR_V2_CONTRASTE };

/**
 * Returns the failing pairs as text, such as "or on page", so that comparing with an empty list
 * prints every faint pair at once.
 */
const tooFaint = (set: RefonteV2Colors, table: [Key[], Key[]][], least: number) =>
  table.flatMap(([inks, grounds]) =>
    inks.flatMap((ink) =>
      grounds
        .filter((ground) => contraste(depuisHex(set[ink]), depuisHex(set[ground])) < least)
        .map((ground) => `${ink} on ${ground}`),
    ),
  );

test.each(Object.entries(SETS))('%s can be read on every ground', (_name, set) => {
  expect(tooFaint(set, TEXTS, 4.5)).toEqual([]);
  expect(tooFaint(set, GLYPHS, 3)).toEqual([]);

  const own = depuisHex(set.bulleMienne);
  // A softened ink, 75 parts in 100 over the bubble's own colour, must still reach the text
  // threshold.
  const soft = melanger(depuisHex(ENCRE_BULLE_MIENNE_V2), own, 75);
  expect(contraste(soft, own)).toBeGreaterThanOrEqual(4.5);
  // White is also drawn against finAppel, which the tables don't cover because white is not a key
  // of the set.
  expect(contraste([1, 1, 1], depuisHex(set.finAppel))).toBeGreaterThanOrEqual(3);
});

test.each(Object.entries(SETS))('%s: a camp reads on its own fill, at rest and chosen', (_name, set) => {
  const mode = set.sombre ? 'sombre' : 'clair';
  for (const camp of [CAMPS_V2.a, CAMPS_V2.b])
    for (const density of Object.values(DENSITES_CAMP_V2[mode]))
      for (const ground of ['page', 'carte', 'feuille'] as const) {
        const ink = depuisHex(camp[mode]);
        // The fill is the camp's own ink mixed into the ground, so a higher density brings the
        // fill closer to the ink and lowers the contrast.
        expect(contraste(ink, melanger(ink, depuisHex(set[ground]), density))).toBeGreaterThanOrEqual(4.5);
      }
});

/** A colour with alpha, over another. */
function over(color: string, ground: Triplet): Triplet {
  // Expects the rgb or rgba notation: "rgba(0, 0, 0, 0.6)" gives 0, 0, 0 and 0.6, hence 60 parts
  // of black in 100. Without an alpha the colour counts as opaque. Channels are divided by 255
  // because a Triplet runs from 0 to 1.
  const [r = 0, g = 0, b = 0, alpha = 1] = (color.match(/[\d.]+/g) ?? []).map(Number);
  return melanger([r / 255, g / 255, b / 255], ground, alpha * 100);
}

test('what lies on photos reads on a white one', () => {
  // White is the hardest photo for white text, since the ground shows through the pill and
  // lightens it.
  const white: Triplet = [1, 1, 1];
  for (const pill of [SUR_IMAGE_V2.boutonRondDense, SUR_PHOTO.pastille, VERRE.pastille, PIECE_JOINTE.pastille])
    expect(contraste(white, over(pill, white))).toBeGreaterThanOrEqual(4.5);
});

test('fixed dark cards can be read', () => {
  // These cards look the same in both modes, so one ground is enough.
  const socle = depuisHex(OBSIDIENNE.socle);
  for (const ink of [OBSIDIENNE.texte, OBSIDIENNE.texteSecondaire, OBSIDIENNE.placeLibreTexte, CONVERSATION.phrase])
    expect(contraste(depuisHex(ink), socle)).toBeGreaterThanOrEqual(4.5);
  expect(contraste(depuisHex(CONVERSATION.monIssueTexte), depuisHex(CONVERSATION.monIssueFond))).toBeGreaterThanOrEqual(
    4.5,
  );
});
