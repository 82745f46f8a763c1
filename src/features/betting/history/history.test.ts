import type { Bet } from '#/features/betting/rules/bet';
import { i18n } from '#/i18n/i18n';
import {
  FILTRES_PAR_DEFAUT,
  type FiltresZarnel,
  filtresZarnelActifs,
  libelleFiltre,
  passeLesFiltresZarnel,
  zarnelFiltersToResolvedParams,
} from './betFilters';
import { sensEnMots, triApresAppui } from './betSorts';

const now = Date.parse('2026-05-08T12:00:00.000Z');
const weekAgo = '2026-05-01T12:00:00.000Z';

test('the filter as the server takes it', () => {
  expect(zarnelFiltersToResolvedParams(FILTRES_PAR_DEFAUT, '  ', now)).toEqual({});
  expect(zarnelFiltersToResolvedParams({ result: 'won', period: '7', amountRange: 'medium' }, ' abc ', now)).toEqual({
    status: 'WON',
    q: 'abc',
    createdAfter: weekAgo,
    minAmount: 100_000,
    maxAmount: 1_000_000,
  });
});

test.each<[Partial<Bet>, Partial<FiltresZarnel>, string, boolean]>([
  [{ createdAt: weekAgo }, { period: '7' }, '', true],
  [{ createdAt: '2026-05-01T11:59:59.999Z' }, { period: '7' }, '', false],
  [{ createdAt: 'soon' }, { period: '90' }, '', false],
  [{}, { result: 'won' }, '', false],
  [{ amount: 99_999 }, { amountRange: 'small' }, '', true],
  [{ amount: 1_000_000 }, { amountRange: 'large' }, '', false],
  [{ amount: 1_000_001 }, { amountRange: 'large' }, '', true],
  [{ event: { title: "Finale de l'été" } }, {}, ' ÉTÉ ', true],
  [{ event: { title: "Finale de l'été" } }, {}, 'ete', false],
  [{ event: { issueB: 'Non' } }, {}, 'non', true],
  [{}, {}, 'non', false],
])('%j with %j and « %s »: %p', (fields, filter, search, passes) => {
  const bet: Bet = { id: 'b1', issue: 'A', amount: 100_000, status: 'PENDING', ...fields };
  expect(passeLesFiltresZarnel(bet, search, { ...FILTRES_PAR_DEFAUT, ...filter }, now)).toBe(passes);
});

test('filters and sorts in words', () => {
  expect([
    libelleFiltre(i18n.t, 'period', '30'),
    libelleFiltre(i18n.t, 'amountRange', 'all'),
    libelleFiltre(i18n.t, 'result', 'lost'),
  ]).toEqual(['30 jours', 'Tout', 'Perdus']);
  expect([filtresZarnelActifs(' ', FILTRES_PAR_DEFAUT), filtresZarnelActifs('a', FILTRES_PAR_DEFAUT)]).toEqual([
    false,
    true,
  ]);
  const first = triApresAppui({ field: 'date', direction: 'desc' }, 'amount');
  const second = triApresAppui(first, 'amount');
  expect([first, second, triApresAppui(second, 'amount')].map(({ direction }) => direction)).toEqual([
    'desc',
    'asc',
    'desc',
  ]);
  expect(sensEnMots(i18n.t, { field: 'potential', direction: 'desc' })).toBe("Les plus grands d'abord");
});
