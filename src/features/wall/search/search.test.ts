import type { Event } from '#/features/events/event';
import {
  codeCompletCherche,
  filtrerKlashs,
  klashsDeLaRecherche,
  requeteMurServeur,
} from '#/features/wall/klashMatching';
import { unKlash } from '#/features/wall/sampleKlash';
import { assainirSaisie, doitChercherPlusLoin, etatDeRecherche } from '#/features/wall/searchState';
import { failing, stored } from '#/platform/keyValue/fake';
import { segmentsSurlignes } from './highlight';
import { ajouterAuHistorique, CLE_HISTORIQUE_MUR, ecrireHistorique, lireHistorique } from './history';
import { fusionnerTendances, hashtagsCorrespondants } from './trends';

const finale = unKlash({ id: 'finale', code: 'K7X2QA', eventTitle: 'Été : la finale', taunt: 'Trop facile' });
const ancien = unKlash({ id: 'a-no42', code: undefined, eventTitle: 'Derby' });
const masque = unKlash({ id: 'masque', code: 'ZZZZZZ', eventTitle: 'Vote', isAnonymous: true, taunt: 'Trop facile' });
const ids = (klashs: readonly { id: string }[]) => klashs.map(({ id }) => id);

test.each([
  ['  ', ['finale', 'a-no42', 'masque']],
  ['ETE', ['finale']],
  ['k7', []],
  ['#k7', ['finale']],
  ['N° k7', ['finale']],
  ['klash no. K7', ['finale']],
  ['k7x', ['finale']],
  ['k7x2qa2', []],
  ['no4', ['a-no42']],
  // An anonymous klash is found neither by its poster nor by their taunt.
  ['awa', ['finale', 'a-no42']],
  ['facile', ['finale']],
])('searching %j', (requete, trouves) => {
  expect(ids(filtrerKlashs([finale, ancien, masque], requete))).toEqual(trouves);
});

test.each([
  [' k7x2qa ', 'K7X2QA'],
  ['Klash n° k7x2qa', 'K7X2QA'],
  ['k7x2qo', null],
  ['k7x2q', null],
  ['klashk7x2qa', null],
])('the whole number in %j', (saisie, code) => expect(codeCompletCherche(saisie)).toBe(code));

test('the klash found by its number comes first, and once', () => {
  const avec = (charges: (typeof finale)[]) =>
    ids(klashsDeLaRecherche({ chercheParLeServeur: true, charges, requete: 'k7x2qa', trouveParCode: finale }));
  expect(avec([ancien])).toEqual(['finale', 'a-no42']);
  expect(avec([ancien, finale])).toEqual(['a-no42', 'finale']);
});

test('what is typed becomes a term that an address can carry', () => {
  expect(assainirSaisie(' a\n\tb😀 ')).toBe(' ab😀 ');
  expect(assainirSaisie(`${'a'.repeat(99)}😀`)).toBe('a'.repeat(99));
  expect([' a ', ' ab ', 'a'.repeat(101)].map(requeteMurServeur)).toEqual([undefined, 'ab', undefined]);
  expect([' a ', 'ab ', 'AB'].map((saisie) => etatDeRecherche(saisie, 'ab'))).toEqual(['repos', 'resultats', 'saisie']);
});

test('a term that finds nothing costs four pages at the most', () => {
  const rien = { ongletKlashs: true, nbTrouves: 0, resteDesPages: true, enChargement: false };
  expect([3, 4].map((pagesChargees) => doitChercherPlusLoin({ ...rien, pagesChargees }))).toEqual([true, false]);
});

test.each([
  ['Un Été, un été !', 'ete', 'Un |[Été]|, un |[été]| !'],
  ['abab', 'AB', '[ab]|[ab]'],
  ['😀 e\u0301te', 'ét', '😀 |[e\u0301t]|e'],
  ['Derby', '  ', 'Derby'],
])('%j highlights %j', (texte, terme, attendu) => {
  const morceaux = segmentsSurlignes(texte, terme).map((un) => (un.trouve ? `[${un.texte}]` : un.texte));
  expect(morceaux.join('|')).toBe(attendu);
});

test('trends alternate, the events with most bets first', () => {
  const hashtags = ['Été', 'foot'].map((tag) => ({ tag, count: 1 }));
  const events = [1, 9, 4, 4, 2, 7].map((totalBets, place) => ({ id: `${place}`, totalBets }) as Event);
  expect(fusionnerTendances(hashtags, events).map(({ cle }) => cle)).toEqual([
    'h-Été',
    'e-1',
    'h-foot',
    'e-5',
    'e-2',
    'e-3',
    'e-4',
  ]);
  expect(['#et', '#', ' #et'].map((saisie) => hashtagsCorrespondants(hashtags, saisie, 3))).toEqual([['Été'], [], []]);
});

test('the history keeps eight terms, the last one first', async () => {
  const huit = [...'abcdefgh'];
  expect(ajouterAuHistorique(huit, ' c ').join('')).toBe('cabdefgh');
  expect(ajouterAuHistorique(huit, 'A').join('')).toBe('Aabcdefg');
  stored.set(CLE_HISTORIQUE_MUR, JSON.stringify([1, ...huit, 'i']));
  expect(await lireHistorique()).toEqual(huit);
  failing.next('getItem');
  expect(await lireHistorique()).toEqual([]);
  await ecrireHistorique([]);
  expect(stored.has(CLE_HISTORIQUE_MUR)).toBe(false);
});
