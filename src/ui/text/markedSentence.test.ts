import { fendrePhrase, marque } from './markedSentence';

test.each([
  ['', []],
  ['rien', [{ texte: 'rien', valeur: false }]],
  [
    `${marque('Awa')} a pris ${marque(3)}`,
    [
      { texte: 'Awa', valeur: true },
      { texte: ' a pris ', valeur: false },
      { texte: '3', valeur: true },
    ],
  ],
])('%j falls into its pieces', (phrase, pieces) => {
  expect(fendrePhrase(phrase)).toEqual(pieces);
});
