import { answerRequests } from '#/core/api/testAnswers';
import { chiffreAffiche, montantsVisibles, nomsVisibles, normaliserVisibilite } from './betVisibility';
import { sendGroupMessage } from './chat/leagueChatApi';
import { echecDuDefiDeLigue, envoyerDefiDeLigue, pariDejaPlace } from './leagueChallenge';
import { refusDeReglageLigue } from './refusDeReglageLigue';
import { refusDeSuppressionLigue } from './refusDeSuppressionLigue';
import {
  droitsLus,
  droitsModifies,
  invitationDurcie,
  peutChangerLesDroits,
  peutInviter,
  peutLancerUnDefi,
} from './rights';

test.each([
  ['MEMBERS', undefined, false, false],
  ['unknown', 'ADMIN', true, true],
  [undefined, 'MEMBER', false, true],
  ['OWNER', 'ADMIN', false, false],
] as const)('under %s, a member whose role is %s', (policy, role, invites, challenges) => {
  expect([peutInviter(policy, role), peutLancerUnDefi(policy, role)]).toEqual([invites, challenges]);
  expect(peutChangerLesDroits(role)).toBe(false);
});

test('only what changed is sent, and only a narrower policy counts as stricter', () => {
  expect(droitsModifies(droitsLus(), droitsLus({ invitePolicy: 'OWNER' }))).toEqual({ invitePolicy: 'OWNER' });
  const changes = [['MEMBERS', 'ADMINS'], ['OWNER', 'ADMINS'], ['MEMBERS'], [undefined, 'OWNER']];
  expect(changes.map(([before, after]) => invitationDurcie(before, after))).toEqual([true, false, false, true]);
});

test.each([
  ['hidden', false, true, true],
  ['AMOUNT_HIDDEN', true, true, false],
  ['anonymous', true, false, false],
  ['AFTER_CLOSE', false, false, false],
  ['AFTER_CLOSE', true, true, true],
])('bets under %s, closed %s', (served, closed, names, amounts) => {
  const visibility = normaliserVisibilite(served);
  expect([nomsVisibles(visibility, closed), montantsVisibles(visibility, closed)]).toEqual([names, amounts]);
});

test('a figure that is hidden or unreadable is not shown as one', () => {
  expect([12, null, '12'].map(chiffreAffiche)).toEqual(['12', '—', '—']);
  const refusals = [4, 2.5].map((openBets) => refusDeSuppressionLigue({ code: 'group_has_open_bets', openBets }));
  expect(refusals).toEqual([
    { cle: 'groups.deleteGroupOpenBets', count: 4 },
    { cle: 'groups.deleteGroupOpenBetsUnknown' },
  ]);
});

describe('a challenge', () => {
  const forbidden = { status: 403, body: { error: 'group_event_creation_forbidden', eventCreationPolicy: 'OWNER' } };
  const league = (politique: string) => async () => ({ politique, role: 'MEMBER' as const });

  test.each([
    ['an unread league', () => Promise.reject(new Error('cut')), 'ligueReglages.defiEchec.nonVerifie', {}, 0, 0],
    ['a role without the right', league('ADMINS'), 'ligueReglages.refus.defi.ADMINS', {}, 0, 0],
    ['a right taken away meanwhile', league('MEMBERS'), 'ligueReglages.refus.defi.OWNER', forbidden, 1, 1],
    ['a card that is lost', league('MEMBERS'), 'ligueReglages.defiEchec.carteNonPubliee', { status: 400 }, 1, 0],
  ])('stopped by %s says whether the bet stands', async (_case, relireLigue, cle, answer, bets, refusals) => {
    answerRequests(() => answer);
    const [placerPari, surRefusServeur] = [jest.fn(async () => {}), jest.fn()];
    const failure = await envoyerDefiDeLigue(
      { eventId: 'e1', issue: 'A', montant: 5000 },
      { relireLigue, placerPari, surRefusServeur, publierCarte: (card) => sendGroupMessage('g1', '', card) },
    ).catch((error: unknown) => error);
    expect((refusDeReglageLigue(failure) ?? echecDuDefiDeLigue(failure))?.cle).toBe(cle);
    expect(pariDejaPlace(failure)).toBe(bets === 1);
    expect([placerPari.mock.calls.length, surRefusServeur.mock.calls.length]).toEqual([bets, refusals]);
  });
});
