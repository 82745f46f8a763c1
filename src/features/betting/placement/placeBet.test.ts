import { QueryClient } from '@tanstack/react-query';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { createMoneyIntention } from '#/core/money/moneyIntention';
import { toast } from '#/core/toast';
import type { Bet } from '#/features/betting/rules/bet';
import { i18n } from '#/i18n/i18n';
import { placementDePari } from './placeBet';
import type { ResultatDuPari } from './placementResult';
import { resultatDeLEnvoi } from './resultatDeLEnvoi';

const QUEUED = { body: { betId: 'b1', totalQueued: 100_000 } };
const refused = (status: number, body: object = {}) => ({ status, body });
const CACHED = { list: queryKeys.bets.all, mine: queryKeys.bets.myEvent('e1'), event: queryKeys.events.detail('e1') };

/** Places a bet with nobody looking: the server's answers are given in their order. */
async function place(...answers: GivenAnswer[]) {
  const sent: { key: unknown; timeout: number | undefined }[] = [];
  answerRequests(({ url, headers, timeout }) => {
    if (url !== '/bets/cascade') return { status: 404 };
    sent.push({ key: headers.get('X-Idempotency-Key'), timeout });
    return answers.shift() ?? {};
  });
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  for (const key of Object.values(CACHED)) client.setQueryData(key, []);
  const toasts: string[] = [];
  const stop = toast.subscribe(({ message }) => toasts.push(message));
  const results: ResultatDuPari[] = [];
  const intention = createMoneyIntention(placementDePari, client);
  const event = { id: 'e1', title: 'Finale' };
  intention.review({ event, eventId: 'e1', userId: 'me', issue: 'A', amount: 100_000, soldeAvant: 0, plancher: 0 });
  await intention.send((outcome) => results.push(resultatDeLEnvoi(outcome, false, i18n.t)));
  stop();
  const outdated = Object.entries(CACHED).flatMap(([name, key]) =>
    client.getQueryState(key)?.isInvalidated ? name : [],
  );
  const told = results.map((result) => (result.type === 'refus' ? result.raison : result.type));
  return { sent, results, told, toasts, outdated, listed: client.getQueryData<Bet[]>(CACHED.list) };
}

test('a bet that stands is listed at once, and what shows it is read again', async () => {
  expect(await place(QUEUED)).toMatchObject({
    told: ['enAttente'],
    listed: [{ id: 'b1', issue: 'A', amount: 100_000 }],
    outdated: ['list', 'mine', 'event'],
    toasts: [i18n.t('refonteV2.parier.passe')],
  });
});

test.each<[string, GivenAnswer, string, string[]]>([
  ['the pool forms', refused(409, { error: 'betting_locked_pool_phase_active' }), 'parisFermesPartage', ['event']],
  ['the pool is about to', refused(409, { error: 'betting_locked_pool_phase_imminent' }), 'parisFermes', ['event']],
  [
    'the other side is held',
    refused(400, { message: "déjà un pari actif sur l'issue opposée" }),
    'autreIssue',
    ['mine'],
  ],
  ['no money', refused(409, { error: 'insufficient_balance' }), 'solde', []],
])('refused: %s', async (_case, answer, raison, outdated) => {
  const toasts = [i18n.t('refonte.pari.refusTardif')];
  expect(await place(answer)).toMatchObject({ told: [raison], outdated, toasts, sent: [{}] });
});

test('what a refusal says comes along', async () => {
  const day = '2026-05-01T10:00:00.000Z';
  const paused = await place(refused(403, { error: 'account_paused', excludedUntil: day, message: 'Non' }));
  const league = await place(refused(400, { error: 'group_bet_amount_below_min', message: 'Mise de 5 000 ZUV' }));
  const silent = await place(refused(403, { error: 'group_inactive' }));
  const small = await place(refused(400, { message: 'Mise minimum', minAmount: 500_000 }));
  expect([...paused.results, ...league.results, ...silent.results]).toEqual([
    { type: 'refus', raison: 'pause', texte: undefined, jusquau: day },
    { type: 'refus', raison: 'ligueMise', texte: 'Mise de 5 000 ZUV', jusquau: undefined },
    { type: 'refus', raison: 'ligue', texte: undefined, jusquau: undefined },
  ]);
  expect(small.toasts).toEqual([i18n.t('refonte.pari.miseMinimumErreur', { montant: '5\u202F000 ZUV' })]);
});

test.each<[string, GivenAnswer, GivenAnswer, string]>([
  ['lost, then found', refused(502), QUEUED, 'enAttente'],
  ['lost, then a refusal', refused(502), refused(409, { error: 'insufficient_balance' }), 'solde'],
  ['lost twice', refused(502), refused(503), 'verification'],
  ['a page with a 200', { body: '<html></html>' }, QUEUED, 'enAttente'],
  ['a page with a 403', { status: 403, body: '<html></html>' }, QUEUED, 'enAttente'],
])('an answer that is %s: the same key goes out once more, with more patience', async (_case, first, second, end) => {
  const { sent, told, toasts, outdated } = await place(first, second);
  expect(told).toEqual(['verification', end]);
  expect(sent).toEqual([expect.anything(), { key: sent[0]?.key, timeout: 35_000 }]);
  expect([toasts.length, outdated]).toEqual([1, ['list', 'mine', 'event']]);
});
