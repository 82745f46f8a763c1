import { i18n } from '#/i18n/i18n';
import type { GroupInvitation } from './invitations';
import {
  ageEnJours,
  bornesDeLaRegle,
  emojisAffiches,
  initialesDeLigue,
  invitationsATraiter,
  miseDOuverture,
} from './leagueRules';
import {
  messageDeCreation,
  motifDeDepart,
  motifDeRefus,
  motifDeReponse,
  raisonDuRefusInvitation,
} from './refusalTexts';

test.each([
  ['min', null, 250_050, [1000, 2500]],
  ['min', null, 50_000, [1000, 1000]],
  ['max', 250_050, null, [2501, 20_000_000]],
  ['max', 3_000_000_000, null, [20_000_000, 20_000_000]],
] as const)('the %s rule between %s and %s', (rule, minimum, maximum, [minZuv, maxZuv]) => {
  expect(bornesDeLaRegle(rule, minimum, maximum)).toEqual({ minZuv, maxZuv });
});

test('a slider opens on the rule, within its bounds', () => {
  const bounds = { minZuv: 1000, maxZuv: 2000 };
  expect([150_050, 50_000, 900_000, null].map((value) => miseDOuverture(value, bounds))).toEqual([
    1501, 1000, 2000, 1000,
  ]);
});

test('no invitation is shown from oneself, or to a league already joined', () => {
  const invitation = (groupId: string, id: string) => ({ groupId, invitedBy: { id } }) as GroupInvitation;
  const all = [invitation('a', 'me'), invitation('b', 'awa'), invitation('c', 'awa')];
  expect(invitationsATraiter(all, [{ id: 'b' }], 'me')).toEqual([all[2]]);
});

test('small readers', () => {
  expect(emojisAffiches('🎲').join('')).toBe('🎲🦁⚽🏆🔥🎯');
  expect(emojisAffiches('🔥')).toEqual(emojisAffiches());
  expect([' les  élans du nord', '𝒜s', ''].map(initialesDeLigue)).toEqual(['LÉ', '𝒜', '']);
  const noon = Date.parse('2026-01-02T12:00Z');
  expect(['2026-01-01T00:00Z', '2026-02-01T00:00Z', 'x'].map((iso) => ageEnJours(iso, noon))).toEqual([1, 0, null]);
});

test.each([
  [{ code: 'group_full', message: 'Déjà membre' }, 'membre'],
  [{ message: 'Le groupe est plein' }, 'complete'],
  [{ code: 'user_unavailable' }, 'indisponible'],
  [null, 'autre'],
])('an invitation refused with %j', (failure, reason) => {
  expect(raisonDuRefusInvitation(failure)).toBe(reason);
});

test.each([
  [motifDeDepart, { code: 'group_leave_open_bets', openBets: 2 }, /2 paris/],
  [motifDeDepart, { message: 'Tu as des paris actifs' }, /des paris en jeu/],
  [messageDeCreation, { code: 'group_limit_reached' }, /10 ligues/],
  [messageDeCreation, { message: ' ' }, /pas été créée/],
  [motifDeRefus, { status: 404, message: 'x' }, /code est inconnu/],
  [motifDeReponse, { status: 409, message: 'Pleine' }, /^Pleine$/],
])('refusal %# has its sentence', (word, failure, sentence) => {
  expect(word(failure, i18n.getFixedT('fr'))).toMatch(sentence);
});
