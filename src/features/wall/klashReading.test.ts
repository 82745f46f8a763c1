import { i18n } from '#/i18n/i18n';
import { buildWallCardModel, contexteEvenement, numeroDuKlash, partRelevee } from './cards/cardModel';
import { lectureDuKlash, metaDuKlash, placeDuKlash } from './cards/cardWords';
import { teinteDuKlash } from './cards/teinteDuKlash';
import { metaEvenement } from './detail/metaEvenement';
import { lignesDesReleves } from './detail/takes/lignesDesReleves';
import { compteDesKlashs } from './event/compteDesKlashs';
import type { Klash } from './klash';
import { minimumParPrise } from './post/postingRules';
import { resolvePosterDisplay } from './posterDisplay';
import { extraitDuKlash } from './report/extraitDuKlash';
import { unKlash } from './sampleKlash';

const TOUT = { canAccept: true, readOnly: true, relevable: true };

test.each([
  [{ status: 'COMPLETED', isOwn: true }, {}, 'none'],
  [{ isOwn: true }, {}, 'cancel'],
  [{ isOwn: true }, TOUT, 'none'],
  [{}, TOUT, 'accept'],
  [{}, { ...TOUT, relevable: false }, 'none'],
  [{}, { canAccept: false }, 'none'],
] as const)('%j shown with %j offers %s', (klash, options, action) => {
  expect(buildWallCardModel(unKlash(klash), options).action).toBe(action);
});

test('nothing gives a masked poster away', () => {
  const poster = { id: null, displayName: 'Anonyme #000001', username: null, avatarUrl: 'https://cdn.example/awa.png' };
  expect(resolvePosterDisplay(poster)).toEqual({
    label: 'Anonyme #000001',
    avatarUrl: null,
    isPressable: false,
    userId: null,
  });
  expect(extraitDuKlash(unKlash({ eventTitle: 'Finale', taunt: 'Qui ose ?' }))).toBe('Finale — Qui ose ?');
  expect(extraitDuKlash(unKlash({ eventTitle: 'Finale', taunt: 'Qui ose ?', isAnonymous: true }))).toBe('Finale');
});

test('what a klash lacks comes from its second source, or not at all', () => {
  expect(numeroDuKlash({ id: 'wb-00f3-9c1e', code: '' })).toBe('9C1E');
  expect(contexteEvenement(unKlash({ eventTitle: ' ', event: { title: ' Finale ' } }))).toEqual({
    title: 'Finale',
    imageUrl: null,
  });
  const klash = unKlash({ event: { closesAt: new Date(600_000).toISOString() } });
  expect(metaDuKlash(klash, 0, i18n.t)).toMatch(/K7X2QA · 10.min$/);
  expect(metaDuKlash(klash, 600_000, i18n.t)).toMatch(/K7X2QA$/);
});

test.each([
  [{ status: 'CANCELLED' }, 'chat.klash.ferme'],
  [{ status: 'COMPLETED', remaining: 0 }, 'chat.klash.pris'],
  [{ remaining: 1 }, 'chat.klash.prisEnPartie'],
] as const)('the seat of %j', (klash, cle) => expect(placeDuKlash(unKlash(klash), i18n.t)).toBe(i18n.t(cle)));

test('a klash that is over is not read out as still to be taken', () => {
  const [open, withdrawn] = (['OPEN', 'CANCELLED'] as const).map((status) =>
    lectureDuKlash(unKlash({ status }), i18n.t),
  );
  expect(open).toMatch(/Reste/);
  expect(withdrawn).toMatch(/^(?!.*Reste).*Retiré$/);
});

test.each([
  [{ remaining: 300_000 }, 200_000],
  [{ status: 'COMPLETED', remaining: 0 }, 500_000],
  [{ status: 'CANCELLED', remaining: 300_000 }, 200_000],
  [{ status: 'CANCELLED', remaining: 0, acceptances: [] }, 0],
  [{ status: 'CANCELLED', remaining: 0, acceptances: [{ amount: 200_000, createdAt: '', user: null }] }, 200_000],
  [{ status: 'CANCELLED', remaining: 0 }, Number.NaN],
] as const)('of %j, %p is taken', (klash, prise) => expect(partRelevee(unKlash(klash as Partial<Klash>))).toBe(prise));

test('an orange photo lights no card', () => {
  expect(['#FF8000', '#0000FF', undefined].map(teinteDuKlash)).toEqual([null, 240, null]);
});

test.each([
  [12, false, 11],
  [1, false, null],
  [null, false, 2],
  [null, true, null],
])('a total of %p (more pages: %p) with one of three closed counts %p', (total, suite, compte) => {
  const items = [unKlash(), unKlash(), unKlash({ status: 'RELEASED' })];
  expect(compteDesKlashs([{ items, total, hasMore: suite, nextCursor: null }], suite)).toBe(compte);
});

test("a take opens the viewer's own bet, and is never the poster's own take", () => {
  const prises = [{ amount: 1, createdAt: 't', user: null, betId: 'b', posterBetId: 'p' }];
  expect(lignesDesReleves(prises, true)).toMatchObject([{ estMoi: false, monPariId: 'p' }]);
  expect(lignesDesReleves(prises, false)).toMatchObject([{ estMoi: true, monPariId: 'b' }]);
});

test('the smallest take grows with the stake', () => {
  expect([0, 2_000_000, 2_000_050, 5_000_000].map(minimumParPrise)).toEqual([100_000, 100_000, 100_002, 250_000]);
});

test("an event's line names a share of nothing, and no event without figures", () => {
  const event = { id: 'e1', title: 'Finale', issueA: 'Oui', issueB: 'Non' };
  expect(metaEvenement(event, 'A', i18n.t)).toBeNull();
  const stats = { totalAmount: 300_000, issueAAmount: 0, issueBAmount: 300_000 };
  expect(metaEvenement({ ...event, category: 'Sport', stats }, 'A', i18n.t)).toMatch(
    /^Sport · 3.000 ZUV misés · 0.% des mises/,
  );
});
