/*
 * Pins down how the answer markup is parsed, block by block and piece by piece, and what plain
 * text is left once the marks are gone.
 */
import { blocsDeReponse, texteBrut } from './answerMarkup';

/**
 * The pieces expected from a text without bold: a single plain one.
 */
const simple = (texte: string) => [{ texte, gras: false }];

test('an answer becomes paragraphs and lists', () => {
  // One string gathers the edge cases. A lone line break stays inside its paragraph, a numbered
  // line ends the paragraph before it, and "-rien" is text because no space follows the dash. The
  // blank lines before "Fin", one of them holding a space, count as one break, and the blank line
  // before "Autre" starts a second list.
  const reponse = 'Ouvre **Profil**\npuis :\n1. Touche ton **solde**\n2. Choisis\n-rien\n\n \n- Fin\n\n- Autre';
  expect(blocsDeReponse(reponse)).toEqual([
    {
      type: 'paragraphe',
      morceaux: [
        { texte: 'Ouvre ', gras: false },
        { texte: 'Profil', gras: true },
        { texte: '\npuis :', gras: false },
      ],
    },
    {
      type: 'liste',
      items: [
        {
          puce: '1.',
          morceaux: [
            { texte: 'Touche ton ', gras: false },
            { texte: 'solde', gras: true },
          ],
        },
        { puce: '2.', morceaux: simple('Choisis') },
      ],
    },
    { type: 'paragraphe', morceaux: simple('-rien') },
    { type: 'liste', items: [{ puce: '•', morceaux: simple('Fin') }] },
    { type: 'liste', items: [{ puce: '•', morceaux: simple('Autre') }] },
  ]);
  // Markers and asterisks are gone; items of a list are one line break apart, blocks two, even
  // where the source had a single break, as after "puis :".
  expect(texteBrut(reponse)).toBe('Ouvre Profil\npuis :\n\nTouche ton solde\nChoisis\n\n-rien\n\nFin\n\nAutre');
});

// Splitting "Un **mot" on the asterisks gives two pieces, and the second is bold by its odd place
// alone; no closing mark is looked for.
test('bold that is never closed goes on to the end', () => {
  expect(blocsDeReponse('Un **mot')).toEqual([
    {
      type: 'paragraphe',
      morceaux: [
        { texte: 'Un ', gras: false },
        { texte: 'mot', gras: true },
      ],
    },
  ]);
});
