import { apiClient } from '#/core/api/apiClient';
import { type Answer, serveTheClient } from '#/core/api/testServer';
import {
  brancherEtatsGlobaux,
  fermerFinDeSession,
  leverMaintenance,
  lireEtatsGlobaux,
  marquerDeconnexionVolontaire,
  sAbonnerEtatsGlobaux,
  signalerEtatGlobal,
  verifierMaintenance,
} from './globalStates';
import { purgerEtatsDeSession } from './purge';
import { saveRefreshToken, saveToken } from './tokenStore';

const server = serveTheClient();
const unplug = brancherEtatsGlobaux();

afterAll(unplug);
beforeEach(() => {
  leverMaintenance();
  fermerFinDeSession();
});

const send = async (answer: Answer) => {
  server.answer = () => answer;
  await apiClient.post('/profile').catch(() => {});
};
const blocked = { status: 403, body: { code: 'account_blocked' } };
const refused = { status: 401 };
const locked = (body: object) => ({ status: 503, body: { code: 'maintenance', ...body } });

test('a suspension replaces an expired session and stays', async () => {
  const changes: unknown[] = [];
  const leave = sAbonnerEtatsGlobaux(() => changes.push(lireEtatsGlobaux().finDeSession));
  for (const answer of [refused, blocked, refused]) {
    await Promise.all([saveToken('a'), saveRefreshToken('r')]);
    await send(answer);
  }
  leave();
  expect(changes).toEqual(['expiree', 'suspendue']);
});

test('neither a sign-out that was asked for nor an earlier session ends this one', async () => {
  await Promise.all([saveToken('a'), saveRefreshToken('r')]);
  marquerDeconnexionVolontaire(true);
  await send(refused);
  marquerDeconnexionVolontaire(false);
  server.answer = () => {
    purgerEtatsDeSession();
    return blocked;
  };
  await apiClient.get('/profile').catch(() => {});
  expect(lireEtatsGlobaux().finDeSession).toBeNull();
});

test.each([
  [{ mode: 'READ_ONLY' }, null],
  [{ mode: 'LOCKDOWN', endsAt: 'soon' }, { finPrevue: null }],
  [{ endsAt: '2026-01-01T00:00:00Z' }, { finPrevue: Date.UTC(2026, 0) }],
])('a 503 of the maintenance with %j gives %j', async (body, expected) => {
  await send(locked(body));
  if (expected) expect(lireEtatsGlobaux().maintenance).toMatchObject(expected);
  else expect(lireEtatsGlobaux().maintenance).toBeNull();
});

test('only a request sent after the last confirmation lifts the maintenance', async () => {
  const signal = { type: 'maintenance', mode: 'LOCKDOWN', finPrevue: null } as const;
  server.answer = () => {
    signalerEtatGlobal(signal, Date.now() + 1);
    return { status: 200 };
  };
  await apiClient.get('/events');
  expect(lireEtatsGlobaux().maintenance).not.toBeNull();
  signalerEtatGlobal(signal, Date.now());
  await send({ status: 200 });
  expect(lireEtatsGlobaux().maintenance).toBeNull();
});

test.each<[Answer, boolean]>([
  [{ status: 200, body: { mode: 'LOCKDOWN' } }, false],
  [{ status: 200 }, true],
  [locked({}), false],
])('the maintenance route answering %j means open: %s', async (answer, isOpen) => {
  signalerEtatGlobal({ type: 'maintenance', mode: 'LOCKDOWN', finPrevue: null }, 1);
  server.answer = () => answer;
  expect(await verifierMaintenance(apiClient, () => 99)).toBe(isOpen);
  if (isOpen) expect(lireEtatsGlobaux().maintenance).toBeNull();
  else expect(lireEtatsGlobaux().maintenance?.verifieeA).toBeGreaterThanOrEqual(99);
});
