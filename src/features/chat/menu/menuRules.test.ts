import { actionsDuMenuBulle, type EtatDuMenuBulle, type GestesDuMenuBulle } from './actionsDuMenuBulle';
import { mesurerBulle } from './mesurerBulle';
import { marquerAppui, mesurerOuverture } from './openTiming';
import { type ParametresDePlacement, placerMenuSouleve, taillePastille } from './placerMenuSouleve';

const frame = (x: number, y: number, largeur: number, hauteur: number) => ({ x, y, largeur, hauteur });

const ASKED: ParametresDePlacement = {
  ecran: { largeur: 400, hauteur: 800 },
  marges: { haut: 32, bas: 8, cote: 8 },
  ecart: 8,
  cible: frame(200, 600, 150, 60),
  ancrage: 'droite',
  echelle: 1.05,
  echelleMin: 0.75,
  pastille: taillePastille(7),
  menu: { largeur: 240, hauteur: 300 },
};
const ROW = { ancrage: 'gauche', pastille: null, menuAuDessusPermis: true } as const;

test.each<[string, Partial<ParametresDePlacement>, object]>([
  ['makes way for its list', {}, { decalageY: -177.5, pastille: { x: 65.75, y: 365 }, menu: { x: 113.75, y: 492 } }],
  ['stays above the keyboard', { clavier: 300 }, { decalageY: -477.5, pastille: { y: 65 }, menu: { y: 192 } }],
  ['shrinks to fit', { cible: frame(20, 100, 300, 500) }, { echelle: 0.792, decalageY: -64 }],
  ['shrinks only so far', { cible: frame(20, 100, 300, 600) }, { echelle: 0.75, menu: { y: 492 } }],
  [
    'has its list above',
    { ...ROW, cible: frame(20, 600, 300, 60) },
    { decalageY: 0, menu: { y: 290.5, dessus: true } },
  ],
  ['has it below when that costs no move', { ...ROW, cible: frame(20, 400, 300, 60) }, { menu: { dessus: false } }],
  ['was not measured', { cible: frame(200, 400, 0, 0) }, { menu: { x: 8 } }],
  ['has a list that scrolls', { menu: { largeur: 240, hauteur: 900 } }, { menu: { hauteur: 704, defile: true } }],
])('a raised item that %s', (_, changes, expected) => {
  expect(placerMenuSouleve({ ...ASKED, ...changes })).toMatchObject(expected);
});

test('what is lifted is as wide as the bubble and as high as what hangs on it', async () => {
  const view = (...box: [number, number, number, number]) => ({
    measureInWindow: (answer: (...at: typeof box) => void) => answer(...box),
  });
  const views = { rangee: view(0, 100, 400, 80), contenu: view(10, 104, 300, 70), bulle: view(40, 104, 200, 50) };
  expect(await mesurerBulle(views, 24)).toEqual({ rangee: frame(0, 124, 400, 80), bulle: frame(40, 128, 200, 70) });
  expect((await mesurerBulle({ ...views, bulle: view(0, 0, 0, 0) }))?.bulle).toEqual(frame(10, 104, 300, 70));
  expect(await mesurerBulle({ ...views, rangee: null })).toBeNull();
});

const NOTHING: EtatDuMenuBulle = {
  isFailed: false,
  isTextMessage: false,
  isVoiceMessage: false,
  hasTranscription: false,
  canPin: false,
  isOwnMessage: false,
};
const ALL: GestesDuMenuBulle = Object.fromEntries(
  ['Retry', 'Discard', 'Transcribe', 'Star', 'Pin', 'Hide', 'Delete', 'Report'].map((name) => [`on${name}`, () => {}]),
);

test.each<[Partial<EtatDuMenuBulle>, GestesDuMenuBulle, string]>([
  [{ isFailed: true, isTextMessage: true }, ALL, 'retry discard'],
  [{ isFailed: true }, {}, ''],
  [
    { isTextMessage: true, canPin: true },
    { ...ALL, onVoirSticker: () => {} },
    'reply sticker copy star pin hide report',
  ],
  [{ isVoiceMessage: true, isOwnMessage: true }, ALL, 'reply transcribe star hide delete'],
  [{ isVoiceMessage: true, hasTranscription: true }, ALL, 'reply star hide report'],
  [{}, {}, 'reply'],
])('the actions of a message with %j', (etat, gestes, expected) => {
  expect(actionsDuMenuBulle({ ...NOTHING, ...etat }, gestes).join(' ')).toBe(expected);
});

test('an opening is measured once, by its own key, and only soon after its press', () => {
  jest.useFakeTimers();
  marquerAppui('menu');
  jest.advanceTimersByTime(5000);
  expect([mesurerOuverture('photo'), mesurerOuverture('menu'), mesurerOuverture('menu')]).toEqual([null, 5000, null]);
  marquerAppui('menu');
  jest.advanceTimersByTime(5001);
  expect(mesurerOuverture('menu')).toBeNull();
  jest.useRealTimers();
});
