import type { Klash } from './klash';

/** An open klash of 5 000 ZUV that nobody has taken, for the gallery and the tests. */
export const unKlash = (autrement: Partial<Klash> = {}): Klash => ({
  id: 'k1',
  code: 'K7X2QA',
  eventId: 'e1',
  outcomeId: 'o1',
  issue: 'A',
  outcomeLabel: 'Oui',
  eventTitle: 'Valbrume gagne la finale ?',
  amount: 500_000,
  remaining: 500_000,
  minMatchAmount: 100_000,
  rangeMin: null,
  rangeMax: null,
  isAnonymous: false,
  isNegotiable: false,
  taunt: null,
  status: 'OPEN',
  createdAt: '2026-09-12T18:00:00Z',
  isOwn: false,
  poster: { id: 'awa', displayName: 'awa', username: 'awa', avatarUrl: null },
  ...autrement,
});
