import { act, screen } from '@testing-library/react-native';
import { apiClient } from '#/core/api/apiClient';
import { answers, forgetEverything, press, sentTo, settle } from '#/features/auth/testGuest';
import { membre, ouvrirEtape, repondre } from '#/features/auth/testMemberScreen';
import { noteWantedBet, readWantedBet } from '#/features/onboarding/corridor/wantedBet';
import { stored } from '#/platform/keyValue/fake';
import { setNetwork } from '#/platform/reachability/fake';
import { AppAlertHost } from '#/ui/dialogs/AppAlertHost';
import { FirstBetScreen } from './FirstBetScreen';

const TUTORIEL = 'GET /onboarding/tutorial-event';
const MISER = 'POST /bets/cascade';
const finale = {
  id: 'finale',
  title: 'La France gagne la finale ?',
  status: 'OPEN',
  issueA: 'Oui',
  issueB: 'Non',
  stats: { issueAAmount: 600, issueBAmount: 400 },
};
const pluie = { ...finale, id: 'pluie', title: 'Il pleut demain ?' };
const election = { ...finale, id: 'election', outcomeCount: 3 };

const keys: unknown[] = [];
apiClient.interceptors.request.use((config) => {
  if (config.url === '/bets/cascade') keys.push(config.headers.get('X-Idempotency-Key'));
  return config;
});

const Etape = () => (
  <>
    <FirstBetScreen />
    <AppAlertHost />
  </>
);
const ouvrir = () => ouvrirEtape('FirstBet', Etape);
const noAnswer = { status: 500 };
const refusal = (error: string) => ({ status: 400, body: { error, message: 'Non.' } });

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
  stored.clear();
  keys.length = 0;
  answers.set(TUTORIEL, { body: { data: finale } });
});
afterEach(() => {
  setNetwork({ isConnected: true });
  jest.useRealTimers();
});

test('a bet on the side that leads is sent once, however often the button is pressed', async () => {
  let arrive = (_: object) => {};
  answers.set(MISER, new Promise((resolve) => (arrive = resolve)));
  const navigation = await ouvrir();
  await press('first-bet-cta');
  await press('first-bet-cta');
  await act(async () => arrive({ body: { betId: 'b1' } }));
  await settle();
  expect(sentTo('/bets/cascade')).toEqual([{ eventId: 'finale', issue: 'A', amount: 100_000 }]);
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'NotificationsPrimer',
    params: { stakeZuv: 1000, campName: 'Oui' },
  });
  expect(navigation.canGoBack()).toBe(false);
});

test('without an answer only the same bet can go out again, under the same key until it is refused', async () => {
  answers.set(MISER, noAnswer);
  await ouvrir();
  await press('bulle-B');
  await press('first-bet-cta');
  expect(screen.getByText(/peut-être en jeu/)).toBeTruthy();
  await repondre('Réessayer');
  expect(screen.getByTestId('bulle-A')).toBeDisabled();
  answers.set(MISER, { status: 408 });
  await press('first-bet-cta');
  await repondre('Réessayer');
  answers.set(MISER, refusal('account_paused'));
  await press('first-bet-cta');
  expect(screen.getByText(/Rien n'a été prélevé/)).toBeTruthy();
  await repondre('Réessayer');
  await press('first-bet-cta');
  const [first, second, third, fourth] = keys;
  expect([second, third]).toEqual([first, first]);
  expect(fourth).not.toBe(first);
  expect(sentTo('/bets/cascade')).toEqual(Array(4).fill({ eventId: 'finale', issue: 'B', amount: 100_000 }));
});

test('without a network nothing leaves, and either side may still be chosen', async () => {
  setNetwork({ isConnected: false });
  await ouvrir();
  await press('first-bet-cta');
  await settle();
  expect(screen.getByText(/Rien n'est parti/)).toBeTruthy();
  setNetwork({ isConnected: true });
  await repondre('Réessayer');
  await press('bulle-B');
  await press('first-bet-cta');
  expect(sentTo('/bets/cascade')).toMatchObject([{ issue: 'B' }]);
});

test.each([
  ['the server has taken it', 'B', { name: 'NotificationsPrimer', params: { stakeZuv: 1000, campName: 'Non' } }],
  ['the server never saw it', null, { name: 'FirstBet' }],
])('after a start in the middle of a bet, %s', async (_, bettedIssue, route) => {
  const sent = { cle: 'key-1', eventId: 'finale', issue: 'B' };
  stored.set(`@zuv/onboarding/premierPari/${membre.id}`, JSON.stringify(sent));
  answers.set('GET /events/finale', { body: finale });
  answers.set('GET /bets/my/event/finale', { body: { bettedIssue, bets: [] } });
  answers.set(TUTORIEL, { body: pluie });
  const navigation = await ouvrir();
  expect(navigation.getCurrentRoute()).toMatchObject(route);
  if (bettedIssue) return;
  answers.set(MISER, refusal('account_paused'));
  await press('first-bet-cta');
  expect([keys, sentTo('/bets/cascade')]).toEqual([['key-1'], [{ eventId: 'finale', issue: 'B', amount: 100_000 }]]);
  await repondre('Réessayer');
  // Refused, it is in doubt no more.
  setNetwork({ isConnected: false });
  await press('first-bet-cta');
  await settle();
  expect(screen.getByText(/Rien n'est parti/)).toBeTruthy();
});

test('what made the newcomer sign up is offered, on the side that they touched', async () => {
  await noteWantedBet({ eventId: 'pluie', side: 'Non' });
  answers.set('GET /events/pluie', { body: pluie });
  answers.set(MISER, { body: { betId: 'b1' } });
  await ouvrir();
  expect(screen.getByText(pluie.title)).toBeTruthy();
  await press('first-bet-cta');
  expect(sentTo('/bets/cascade')).toEqual([{ eventId: 'pluie', issue: 'B', amount: 100_000 }]);
  expect(await readWantedBet()).toBeNull();
});

test('an event that has closed makes room for another one', async () => {
  answers.set(MISER, { status: 409, body: { error: 'betting_locked_pool_phase_active' } });
  answers.set('GET /events', { body: { data: [election, finale, pluie] } });
  await ouvrir();
  await press('first-bet-cta');
  expect(screen.getByText(/viennent de fermer/)).toBeTruthy();
  expect(screen.getByText(pluie.title)).toBeTruthy();
});

test.each([
  { ...finale, title: { fr: 'Finale' } },
  { ...finale, issueB: null },
])('an event without all its words makes room for another one %#', async (data) => {
  answers.set(TUTORIEL, { body: { data } });
  answers.set('GET /events', { body: { data: [pluie] } });
  await ouvrir();
  expect(screen.getByText(pluie.title)).toBeTruthy();
});

test('a balance that is too low leads on without a bet', async () => {
  answers.set(MISER, refusal('insufficient_balance'));
  const navigation = await ouvrir();
  await press('first-bet-cta');
  await repondre('Plus tard');
  expect(navigation.getCurrentRoute()).toEqual(
    expect.objectContaining({ name: 'NotificationsPrimer', params: undefined }),
  );
});

test.each([
  ['no event fits', { body: { data: [election] } }, 'first-bet-empty'],
  ['nobody answers', new Promise<never>(() => {}), 'first-bet-error'],
])('when %s the newcomer is told so', async (_, list, shown) => {
  answers.set(TUTORIEL, noAnswer);
  answers.set('GET /events', list);
  await ouvrir();
  await settle(8000);
  expect(screen.getByTestId(shown)).toBeTruthy();
});
