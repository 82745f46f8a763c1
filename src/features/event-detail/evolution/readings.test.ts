import type { PointDuMarche } from '#/features/events/market/overTime';
import { i18n } from '#/i18n/i18n';
import { lectureDuPoint, libelleDInstant, reperesDesParis, seriesDuMarche } from './readings';

const { t } = i18n;
const now = new Date(2026, 6, 10, 21, 4).getTime();
const at = (...date: [month: number, day: number, hour?: number, year?: number]) =>
  new Date(date[3] ?? 2026, date[0] - 1, date[1], date[2] ?? 12).getTime();

test.each<[periode: '24H' | '7D', instant: number, estDernier: boolean, shown: string]>([
  ['24H', at(7, 10, 9), false, '09:00'],
  ['24H', at(7, 10, 21), true, '21:00'],
  ['24H', at(7, 9, 22), false, 'Hier, 22:00'],
  ['7D', at(7, 10, 9), true, "Aujourd'hui"],
  ['7D', at(7, 10, 9), false, '10 juil.'],
  ['7D', at(7, 4), true, '4 juil.'],
  ['7D', at(12, 30, 12, 2025), false, '30\u00A0déc.\u00A02025'],
])('over %s, %d is called %s → %s', (periode, instant, estDernier, shown) => {
  expect(libelleDInstant(instant, { periode, estDernier, t }, now)).toBe(shown);
});

const point = (a: number, more: Partial<PointDuMarche> = {}): PointDuMarche => ({
  instant: 0,
  parts: { A: a, B: 100 - a },
  total: 4_830_000,
  paris: 1216,
  ...more,
});
const issues = [
  { code: 'A', libelle: 'Oui' },
  { code: 'B', libelle: 'Non' },
];

test('a point tells how the followed share had just moved; one that only carries on tells the last move', () => {
  const points = [point(40), point(43), point(41), point(41, { prolonge: true })];
  const [oui] = seriesDuMarche(points, issues);
  if (!oui) throw new Error('no series');
  const moves = points.map((_, index) => lectureDuPoint(points, oui, index, t));
  expect(moves.map(({ ecart }) => ecart)).toEqual([
    null,
    'en hausse de 3 points',
    'en baisse de 2 points',
    'en baisse de 2 points',
  ]);
  expect(moves.map(({ hausse }) => hausse)).toEqual([false, true, false, false]);
  expect(moves[0]).toMatchObject({ total: '48\u202F300', suite: '1\u202F216 paris' });
});

test('the newest bets mark the curve, one a point, three at most', () => {
  const instants = [100, 200, 300, 400, 500];
  const bet = (id: string, time: number | string, issue = 'A') => ({
    id,
    issue,
    amount: 50_000,
    createdAt: typeof time === 'number' ? new Date(time).toISOString() : time,
  });
  const bets = [
    bet('before', 50),
    bet('oldest', 150),
    bet('old', 250),
    bet('same point', 310),
    bet('newer', 390, 'B'),
    bet('newest', 900),
    bet('elsewhere', 950, 'C'),
    bet('undated', 'soon'),
  ];
  const moi = { id: 'm', username: 'noor' };
  const marks = reperesDesParis(bets, instants, issues, moi, t);
  expect(marks.map(({ cle, index, code }) => [cle, index, code])).toEqual([
    ['newest', 4, 'A'],
    ['newer', 2, 'B'],
    ['old', 1, 'A'],
  ]);
  expect(marks[0]?.texte).toBe('500 ZUV');
  expect(reperesDesParis(bets, instants, issues, null, t)).toEqual([]);
});
