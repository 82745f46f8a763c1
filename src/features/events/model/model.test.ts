import type { Event, EventStats } from '#/features/events/event';
import { i18n } from '#/i18n/i18n';
import { nomsDesParieurs } from './bettors';
import { tuilesDeCategories } from './categoryTiles';
import { choisirUne } from './featured';
import { choisirAmisParient, phraseDesAmis } from './friends';
import { filtrerDefisRecus, filtrerKlashsARelever, trouverMonKlash } from './invitations';
import { metaEvenement, metaEvenementLue } from './metaLine';
import { choisirMouvements } from './movements';
import { estDeveloppee, joursDepuisOuverture, recemmentOuverts } from './openings';
import { issuesAffichees, resumeDesIssues, tientEnColonne, triParPart } from './outcomesShown';

const now = Date.parse('2026-03-28T12:00:00Z');
const HOUR = 3_600_000;
const inHours = (hours: number) => new Date(now + hours * HOUR).toISOString();
const event = (id: string, fields: Partial<Event> = {}): Event => ({
  id,
  title: id,
  issueA: 'Oui',
  issueB: 'Non',
  ...fields,
});
const staked = (...amounts: number[]): EventStats => ({
  byOutcome: amounts.map((totalAmount, index) => ({ code: 'ABC'[index] ?? '', totalAmount })),
});
const three = ['A', 'B', 'C'].map((code) => ({ id: code, code, label: `Issue ${code}` }));
const person = (username: string, issue?: string) => ({ id: username, username, issue });

test.each<[string, Partial<Event>, (number | null)[]]>([
  ['the rest goes to the first of equals', { outcomes: three, stats: staked(1, 1, 1) }, [34, 33, 33]],
  ['value over total, then percent', { outcomes: three, stats: staked(1, 1, 4) }, [17, 17, 66]],
  ['a negative stake counts as none', { stats: staked(-5, 10) }, [0, 100]],
  ['nothing staked', { stats: staked(0, 0) }, [null, null]],
  ['the older figures', { stats: { issueAAmount: '300', issueBAmount: 100 } }, [75, 25]],
  ['many outcomes without their list', { outcomeCount: 4, stats: staked(1, 3) }, [25, 75]],
])('shares of the stakes: %s', (_case, fields, parts) => {
  expect(issuesAffichees(event('e', fields)).map(({ part }) => part)).toEqual(parts);
});

test('outcomes: a lone picture is dropped, the largest share leads, equals keep their order', () => {
  const icons = (issueBIconUrl?: string) =>
    issuesAffichees(event('e', { issueAIconUrl: 'a', issueBIconUrl })).map(({ iconUrl }) => iconUrl);
  expect([icons(), icons('b')]).toEqual([
    [null, null],
    ['a', 'b'],
  ]);
  const shares = [null, 40, 60, 40].map((part, place) => ({ part, place }));
  expect(triParPart(shares).map(({ place }) => place)).toEqual([2, 1, 3, 0]);
  expect(['Victoire', 'Victoires', 'Gagnant⚽'].map(tientEnColonne)).toEqual([true, false, true]);
  expect(tientEnColonne('Gagnant🏆')).toBe(true);
  expect([event('e'), event('e', { outcomes: three })].map((one) => resumeDesIssues(one, i18n.t))).toEqual([
    'Oui / Non',
    '3 issues',
  ]);
});

test('the front row: the server’s choice, then the most staked', () => {
  const events = [10, 50, 30, 40, 20].map((amount, index) => event(`e${index}`, { totalAmount: amount }));
  const labels = (featured?: Event[]) => [...choisirUne(events, featured).etiquettes];
  expect(labels()).toEqual([
    ['e1', 'lePlusMise'],
    ['e3', 'populaire'],
    ['e2', 'populaire'],
    ['e4', 'populaire'],
  ]);
  expect(labels([event('x'), event('e1')])).toEqual([
    ['x', 'aLaUne'],
    ['e1', 'aLaUne'],
    ['e3', 'populaire'],
    ['e2', 'populaire'],
  ]);
});

test.each<[string, Partial<Event>, number | undefined, boolean]>([
  ['one of the first three', {}, 2, true],
  ['further down, two days away', {}, 3, false],
  ['closed already', { bettingClosesAt: inHours(-1) }, undefined, true],
  ['three outcomes', { outcomes: three }, 9, true],
])('a card shows more: %s', (_case, fields, rang, expected) => {
  expect(estDeveloppee(event('e', { bettingClosesAt: inHours(48), ...fields }), rang, now)).toBe(expected);
});

test.each([
  ['2026-03-28T22:59:00Z', '2026-03-28T23:01:00Z', 1],
  ['2026-03-28T12:00:00Z', '2026-03-30T01:00:00Z', 2],
  ['2026-03-29T12:00:00Z', '2026-03-28T12:00:00Z', 0],
  ['soon', '2026-03-28T12:00:00Z', null],
])('from %s to %s: %p calendar days, clock changes included', (opened, then, days) => {
  expect(joursDepuisOuverture(opened, Date.parse(then))).toBe(days);
});

test('two weeks make an event old', () => {
  const events = [
    event('new', { createdAt: inHours(-14 * 24) }),
    event('old', { opensAt: inHours(-15 * 24) }),
    event('x'),
  ];
  expect(recemmentOuverts(events, now).map(({ id }) => id)).toEqual(['new']);
});

test.each<[Partial<Event>, string | null]>([
  [{ recentBettors: [person('Awa'), person('')], stats: { uniqueBettors: 5 } }, 'Awa et 4 autres'],
  [{ recentBettors: [person('Awa'), person('Ben'), person('Cléa')] }, 'Awa, Ben et 1 autre'],
  [{ recentBettors: [person('Awa'), person('Ben')], stats: { uniqueBettors: '2' } }, 'Awa et Ben'],
  [{ recentBettors: [person('Awa')] }, 'Awa'],
  [{ stats: { uniqueBettors: 3 } }, null],
])('bettors %#', (fields, names) => {
  expect(nomsDesParieurs(event('e', fields), i18n.t)).toBe(names);
});

test('the line under a title, for the eye and for the ear', () => {
  const one = event('e', { thematic: 'SPORT', outcomes: three, bettingClosesAt: inHours(2), totalAmount: 150_000 });
  const plain = (text: string) => text.replace(/[\u00A0\u202F]/g, ' ');
  expect(plain(metaEvenement(one, i18n.t, now))).toBe('Sport · 3 issues · 2 h 00 · 1 500 ZUV');
  expect(plain(metaEvenementLue(one, i18n.t, now))).toBe('Sport, 3 issues, Ferme dans 2 heures 0 minute, 1 500 ZUV');
  expect(metaEvenement(event('e', { thematic: 'SPORT' }), i18n.t, now, { fermee: true })).toBe('Sport · Paris fermés');
  expect(metaEvenement({ ...one, totalAmount: 0 }, i18n.t, now + 3 * HOUR)).toBe('Sport · 3 issues');
});

test('movers: by the size of the change, or the first ones while no past is known', () => {
  const past = (...amounts: number[]) => [
    { capturedAt: 'never', ...staked(1, 1) },
    { capturedAt: inHours(-3), ...staked(0, 0) },
    { capturedAt: inHours(-2), ...staked(...amounts) },
  ];
  const calm = event('calm', { stats: staked(60, 40) });
  const fallen = event('fallen', { stats: staked(55, 45) });
  const items = [
    { event: event('silent') },
    { event: calm, releves: past(50, 50) },
    { event: fallen, releves: past(8, 2) },
  ];
  expect(choisirMouvements(items)).toMatchObject([
    {
      event: fallen,
      ecart: -25,
      points: [
        { instant: now - 2 * HOUR, part: 80 },
        { instant: now - 2 * HOUR, part: 55 },
      ],
    },
    { event: calm, ecart: 10 },
  ]);
  expect(choisirMouvements([{ event: calm }, { event: fallen, releves: [] }], 1)).toMatchObject([
    { event: calm, ecart: null, points: [] },
  ]);
});

test('friends who disagree come before more friends who agree', () => {
  const friendsWhoBet = (...friends: ReturnType<typeof person>[]) => ({ count: friends.length, friends });
  const agreed = event('agreed', {
    friendsWhoBet: friendsWhoBet(person('Awa', 'A'), person('Ben', 'A'), person('Cléa', 'A')),
  });
  const split = event('split', {
    friendsWhoBet: friendsWhoBet(person('Awa', 'B'), person('Ben', 'A'), person('Cléa', 'A')),
  });
  const choice = choisirAmisParient([event('none'), agreed, split]);
  expect(choice).toMatchObject({ event: { id: 'split' }, autres: 1 });
  expect(phraseDesAmis(choice?.camps ?? [], i18n.t)).toBe(
    'Ben et Cléa ont misé sur «\u202FOui\u202F». Awa est sur «\u202FNon\u202F».',
  );
  expect(choisirAmisParient([event('none')])).toBeNull();
});

test('what others offer the member', () => {
  const klash = { status: 'OPEN', remaining: 5 };
  const klashs = [
    { ...klash, isOwn: true },
    { ...klash, remaining: 0 },
    { ...klash, status: 'CLOSED' },
    ...Array(9).fill(klash),
  ];
  expect(filtrerKlashsARelever(klashs)).toEqual(Array(8).fill(klash));
  expect([trouverMonKlash(klashs), trouverMonKlash([])]).toEqual([klashs[0], null]);

  const challenge = { status: 'PENDING', toUserId: 'me', event: { title: 'Finale' }, fromUser: { id: 'awa' } };
  const challenges = [
    { ...challenge, expiresAt: 'one day' },
    { ...challenge, expiresAt: inHours(0) },
    { ...challenge, toUserId: 'awa' },
    { ...challenge, event: { title: '' } },
    { ...challenge, event: { title: 'Finale', status: 'CLOSED' } },
    { ...challenge, event: { title: 'Finale', status: 'OPEN', closesAt: inHours(0) } },
  ];
  expect(filtrerDefisRecus(challenges, 'me', now)).toEqual([challenges[0]]);
  expect(filtrerDefisRecus(challenges, undefined, now)).toEqual([]);
  const counts = [
    { key: 'TECH', count: 2 },
    { key: 'SPORT', count: 9 },
    { key: 'OTHER', count: 0 },
  ] as const;
  expect(tuilesDeCategories(counts).map(({ cle, nombre }) => [cle, nombre])).toEqual([
    ['sport', 9],
    ['tech', 2],
  ]);
});
