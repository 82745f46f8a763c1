import { toast } from '#/core/toast';
import { equipmentSuffix } from '#/features/betting/sharing/equipmentSuffix';
import type { Equipment } from '#/features/shop/shopRecords';
import { capturing } from '#/platform/capture/fake';
import { fileSheet, sharedFiles } from '#/platform/fileShare/fake';
import { folder, saved } from '#/platform/files/fake';
import { shared, sheet } from '#/platform/share/fake';
import { composerLegende, separerEmoji } from './captions';
import { creerAttenteDesImages, enregistrerCarte } from './profile/cardActions';
import { netGainOf, type ShareCardData } from './shareCardData';
import { shareViewAsImage } from './shareImage';
import { shareLeaderboardRank } from './shareLeaderboardRank';
import { shareCardAsImage } from './sheet/shareCard';

const view = { current: {} };
const won = { betId: 'b1', eventTitle: 'La finale', issue: 'Oui', amount: 250_000, winnings: 480_000, isWin: true };
const toasts: string[] = [];
toast.subscribe(({ type }) => toasts.push(type));

beforeEach(() => {
  for (const record of [toasts, shared, sharedFiles, saved]) record.length = 0;
  Object.assign(fileSheet, { isAvailable: true, failure: null });
  capturing.failure = null;
  sheet.next = 'shared';
});

test.each([
  [{}, true, 1],
  [{ isAvailable: false }, false, 0],
  [{ failure: new Error('no app') }, false, 0],
])('with a file sheet of %j a picture leaves: %s', async (state, leaves, files) => {
  Object.assign(fileSheet, state);
  expect(await shareViewAsImage(view)).toBe(leaves);
  expect([sharedFiles.length, shared.length]).toEqual([files, 0]);
});

test('the text that stands in for the picture of a won bet keeps its gain secret', async () => {
  capturing.failure = new Error('no view');
  await shareCardAsImage(view, 'Pari', { type: 'bet', data: won }, undefined);
  expect(shared[0]?.message).toContain('Mise: 2\u202F500 ZUV');
  expect(shared[0]?.message).not.toContain('Gains');
  expect(toasts).toEqual(['info']);
});

test.each<ShareCardData>([
  { type: 'bet', data: won },
  { type: 'achievement', data: { name: 'En feu', icon: 'flame' } },
])('a $type that leaves in no form says so', async (card) => {
  capturing.failure = new Error('no view');
  sheet.next = 'dismissed';
  await shareCardAsImage(view, 'Carte', card, undefined);
  expect(toasts).toEqual(['error']);
});

test.each([
  [{}, 230_000],
  [{ gainNet: 0 }, null],
  [{ winnings: 0 }, null],
  [{ isWin: false }, null],
])('a bet with %j has won %s', (fields, gain) => expect(netGainOf({ ...won, ...fields })).toBe(gain));

test.each([
  [' 🔥  on y va ', '🔥', 'on y va'],
  ['on y va 🔥', null, 'on y va 🔥'],
  ['💪🏽 go', null, '💪🏽 go'],
  ['\u2764\uFE0F\u200D🔥', null, '\u2764\uFE0F\u200D🔥'],
  [composerLegende('💀', '  '), '💀', ''],
])('the caption "%s" is the emoji %s and "%s"', (caption, emoji, texte) => {
  expect(separerEmoji(caption)).toEqual({ emoji, texte });
});

test('a rank is told with its medal and what the member wears', async () => {
  const worn = { badge: { rarity: 'EPIC', label: '', name: 'Vétéran' }, title: { text: 'Lynx' } } as Equipment;
  await shareLeaderboardRank({ rank: 3, period: 'monthly', totalWins: 12, winRate: 61.54 }, worn);
  expect(shared[0]?.message).toMatch(/^🥉 Je suis #3 ce mois sur Zebrolan ! 🟣 Vétéran \[Lynx\]\n.*61,5\u202F% de/s);
  expect(equipmentSuffix({ ...worn, badge: null, title: null })).toBe('');
});

test.each([
  ['file:///card.png', 'saved', ['success'], ['zebrolan-carte-la_m']],
  ['file:///card.png', 'cancelled', [], []],
  ['file:///card.png', new Error('full'), ['error'], []],
  [null, 'saved', ['error'], []],
] as const)('saving %s, the folder answering %s, tells %j', async (picture, answer, told, names) => {
  folder.next = answer;
  await enregistrerCarte(picture, '../léa_m 🔥');
  expect([toasts, saved.map(({ name }) => name)]).toEqual([told, names]);
});

test('a capture waits for the photo, three seconds at the most', async () => {
  jest.useFakeTimers();
  const pictures = creerAttenteDesImages();
  const captured = jest.fn();
  void pictures.attendre().then(captured);
  await jest.advanceTimersByTimeAsync(2999);
  expect(captured).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(captured).toHaveBeenCalledTimes(1);

  void pictures.attendre().then(captured);
  pictures.signaler(true);
  await jest.advanceTimersByTimeAsync(0);
  expect(captured).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
