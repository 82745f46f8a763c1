import { answerRequests } from '#/core/api/testAnswers';
import { stored } from '#/platform/keyValue/fake';
import { etapeALaConnexion, lireEtapeOnboarding, reconcilierEtapeOnboarding } from './onboardingStep';
import type { AuthUser } from './session';

const KEY = '@zuv/onboarding/etape/m1';
const sent: unknown[] = [];
answerRequests(({ url, data }) => {
  sent.push([url, JSON.parse(data)]);
  return {};
});

const me = (onboardingStep?: string | null) => async () => ({ id: 'm1', username: 'awa', onboardingStep }) as AuthUser;

/** What the phone tells the server isn't waited for. */
const told = () => new Promise((done) => setImmediate(done));

beforeEach(() => {
  stored.clear();
  sent.length = 0;
});

test.each([
  // on the phone, on the server, opened with, then on the phone, sent
  ['Username', 'FIRST_BET', 'FirstBet', 'FirstBet', 0],
  ['FirstBet', 'USERNAME', 'FirstBet', 'FirstBet', 1],
  ['termine', 'USERNAME', null, 'termine', 1],
  [undefined, 'STARTING_BALANCE', 'StartingBalance', 'StartingBalance', 0],
  ['a-confirmer', 'USERNAME', 'Username', 'Username', 0],
  ['FirstBet', 'SOMETHING_NEW', 'FirstBet', 'FirstBet', 0],
])('sign-in with %p here and %p there opens at %p', async (here, there, opened, kept, messages) => {
  if (here) stored.set(KEY, here);
  expect(await etapeALaConnexion('m1', me(there))).toBe(opened);
  expect(stored.get(KEY)).toBe(kept);
  await told();
  expect(sent).toHaveLength(messages);
});

test('a silent server is waited for three seconds, then its next answer is taken as it is', async () => {
  jest.useFakeTimers();
  const opened = etapeALaConnexion('m1', () => new Promise(() => {}));
  await jest.advanceTimersByTimeAsync(3000);
  expect(await opened).toBeNull();
  jest.useRealTimers();
  await reconcilierEtapeOnboarding('m1', me('STARTING_BALANCE'));
  expect(await lireEtapeOnboarding('m1')).toBe('StartingBalance');
});

test('a phone that knows nothing at its start counts as finished, and says so', async () => {
  await reconcilierEtapeOnboarding('m1', me('USERNAME'));
  expect(stored.get(KEY)).toBe('termine');
  await told();
  expect(sent).toEqual([['/onboarding/step', { step: null }]]);
});
