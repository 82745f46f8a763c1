import type { TriZarnel } from '#/features/betting/history/betSorts';
import type { Bet } from '#/features/betting/rules/bet';
import { type CleDeSegment, parisDuSegment } from './betOrder';

const bet = (id: string, fields: Partial<Bet> = {}): Bet => ({
  id,
  issue: 'A',
  amount: 1000,
  status: 'PENDING',
  createdAt: '2026-05-01T12:00:00Z',
  ...fields,
});

const ouverts = [
  bet('waits', { createdAt: '2026-05-02T12:00:00Z', amount: 3000 }),
  bet('partly', { amountPool: 400 }),
  bet('matched', { status: 'MATCHED', createdAt: '2026-05-03T12:00:00Z' }),
  bet('pooled', { status: 'POOLED', potentialWin: null }),
  bet('refunded', { status: 'REFUNDED', resolvedAt: '2026-05-01T12:00:00Z' }),
  // Ended a moment ago: the list of open bets hasn't heard of it.
  bet('won', { status: 'MATCHED' }),
];
const regles = [
  bet('lost', { status: 'LOST', resolvedAt: '2026-05-04T12:00:00Z', amount: 9000 }),
  bet('won', { status: 'WON', resolvedAt: '2026-05-05T12:00:00Z' }),
];

test.each<[CleDeSegment, TriZarnel['field'], TriZarnel['direction'], string]>([
  ['attente', 'date', 'desc', 'waits partly'],
  ['actifs', 'date', 'desc', 'matched pooled'],
  ['finis', 'date', 'desc', 'won lost refunded'],
  ['tous', 'date', 'desc', 'matched waits partly pooled won lost refunded'],
  ['tous', 'amount', 'desc', 'waits partly matched pooled lost won refunded'],
  ['tous', 'amount', 'asc', 'partly matched pooled waits won refunded lost'],
  ['actifs', 'potential', 'asc', 'matched pooled'],
  ['actifs', 'potential', 'desc', 'matched pooled'],
])('%s by %s, %s', (segment, field, direction, expected) => {
  const listed = parisDuSegment(segment, { ouverts, regles }, { field, direction });
  expect(listed.map(({ id }) => id).join(' ')).toBe(expected);
});

test('a partly taken bet whose rest has come back waits no more', () => {
  const taken = bet('taken', { status: 'MATCHED', amountP2PIntra: 400, amountRefunded: 600 });
  const listed = (segment: CleDeSegment) =>
    parisDuSegment(segment, { ouverts: [taken], regles: [] }, { field: 'date', direction: 'desc' }).length;
  expect([listed('attente'), listed('actifs')]).toEqual([0, 1]);
});
