import { createApi } from '../api.ts';
import { MINUTE } from '../base/clock.ts';
import { createMishaps } from '../base/mishaps.ts';
import { createWorld } from '../base/world.ts';
import { READY_MEMBERS } from '../members/readyMembers.ts';
import { totp } from './totp.ts';

const { ready, twoFactor, blocked } = READY_MEMBERS;

function open() {
  const world = createWorld();
  const mishaps = createMishaps();
  const api = createApi(world, mishaps);
  const ask = async (line: string, body?: object, headers: Record<string, string> = {}) => {
    const [method, path] = line.split(' ');
    const answer = await api.request(`/api/v1${path}`, { method, headers, body: body && JSON.stringify(body) });
    return { status: answer.status, body: await answer.json() };
  };
  const signIn = async ({ email, password }: { email: string; password: string }) => {
    const { body } = await ask('POST /auth/login', { email, password });
    return { ...body, headers: { authorization: `Bearer ${body.accessToken}` } };
  };
  const event = world.events.find(({ bettingClosesAt, listed }) => !listed && bettingClosesAt > world.clock.now());
  const bet = { eventId: event?.id, issue: event?.outcomes[0]?.code, amount: 200_000 };
  return { world, mishaps, ask, signIn, bet };
}

describe('a bet sent again with its key', () => {
  test.each([
    { what: 'at the same moment', lost: false },
    { what: 'because its answer got lost', lost: true },
  ])('$what is placed once and answered the same', async ({ lost }) => {
    const { world, mishaps, ask, signIn, bet } = open();
    const me = await signIn(ready);
    const before = world.market.betsOf(me.user.id).length;
    const headers = { ...me.headers, 'X-Idempotency-Key': 'one-intention' };
    if (lost) mishaps.next('failure', { route: 'POST /bets/cascade', afterwards: true });
    const send = () => ask('POST /bets/cascade', bet, headers);
    const [first, second] = lost ? [await send(), await send()] : await Promise.all([send(), send()]);
    expect(world.market.betsOf(me.user.id)).toHaveLength(before + 1);
    expect(first.status).toBe(lost ? 500 : 200);
    expect(second).toMatchObject({ status: 200, body: { betId: world.market.betsOf(me.user.id).at(-1)?.id } });
    const other = await ask('POST /bets/cascade', { ...bet, amount: 300_000 }, headers);
    expect(other).toMatchObject({ status: 422, body: { error: 'idempotency_key_reused' } });
    world.market.audit();
  });
});

test.each([
  [ready.username.toUpperCase(), ready.username],
  ['PERSONNE', undefined],
])('the code %s at the sign-up brings in whoever it belongs to', async (referralCode, inviter) => {
  const { world, ask } = open();
  const email = 'lea@exemple.fr';
  await ask('POST /auth/email/request-code', { email });
  const code = world.mailbox.latestCode(email);
  expect((await ask('POST /auth/email/verify', { email, code, referralCode })).body.isNewUser).toBe(true);
  expect(world.findMember(email)?.invitedBy).toBe(inviter && world.findMember(inviter)?.id);
});

test('an expired token is replaced by a refresh; an old refresh token ends the session', async () => {
  const { world, ask, signIn } = open();
  const me = await signIn(ready);
  world.clock.advance(16 * MINUTE);
  expect(await ask('GET /auth/me', undefined, me.headers)).toMatchObject({ status: 401 });

  const refresh = (refreshToken: string) => ask('POST /auth/refresh-token', { refreshToken });
  const renewed = await refresh(me.refreshToken);
  const headers = { authorization: `Bearer ${renewed.body.accessToken}` };
  expect(renewed.body.refreshToken).not.toBe(me.refreshToken);
  expect(await refresh(me.refreshToken)).toEqual(renewed); // its answer may have got lost on the way
  expect((await ask('GET /auth/me', undefined, headers)).body.username).toBe(ready.username);

  world.clock.advance(2 * MINUTE);
  expect(await refresh(me.refreshToken)).toMatchObject({ status: 401, body: { code: 'refresh_token_invalid' } });
  expect(await ask('GET /auth/me', undefined, headers)).toMatchObject({ status: 401 });
});

test('a second factor opens the session; each backup code does so once', async () => {
  const { ask, signIn } = open();
  const answer = async (code: string) => {
    const { challengeToken } = await signIn(twoFactor);
    return (await ask('POST /auth/login/2fa', { challengeToken, code })).status;
  };
  expect(await answer('000000')).toBe(400);
  expect(await answer(totp(twoFactor.secret))).toBe(200);
  expect(await answer(twoFactor.backupCodes[0])).toBe(200);
  expect(await answer(twoFactor.backupCodes[0])).toBe(400);
});

test('a newcomer signs up with an e-mailed code, which works once', async () => {
  const { world, ask } = open();
  const email = 'Lea@zebrolan.example';
  await ask('POST /auth/email/request-code', { email });
  const code = world.mailbox.latestCode(email);
  const { body } = await ask('POST /auth/email/verify', { email, code, termsVersion: world.legal.termsVersion });
  expect(body).toMatchObject({ isNewUser: true, user: { balance: 500_000, onboardingStep: 'USERNAME' } });
  expect(await ask('POST /auth/email/verify', { email, code })).toMatchObject({ body: { code: 'email_otp_expired' } });
  world.market.audit();
});

test('refusals carry the codes that the app tells apart', async () => {
  const { world, ask, signIn } = open();
  const me = await signIn(ready);
  const { email, password } = blocked;
  expect(await ask('POST /auth/login', { email, password })).toMatchObject({
    status: 403,
    body: { code: 'account_blocked' },
  });
  expect(await ask('PATCH /onboarding/step', { step: 'USERNAME' }, me.headers)).toMatchObject({
    status: 409,
    body: { code: 'onboarding_step_backwards', currentStep: null },
  });
  world.maintenance = { mode: 'READ_ONLY' };
  expect((await ask('GET /wallet/overview', undefined, me.headers)).status).toBe(200);
  expect(await ask('POST /auth/login', ready)).toMatchObject({
    status: 503,
    body: { code: 'maintenance', mode: 'READ_ONLY' },
  });
});

test('events come in pages, and those of three outcomes only to clients that know them', async () => {
  const { ask, signIn } = open();
  const { headers } = await signIn(ready);
  const search = (query: string, more = {}) => ask(`GET /events?${query}`, undefined, { ...headers, ...more });
  const [two, all] = [
    await search('limit=100'),
    await search('limit=100', { 'x-client-capabilities': 'multi_outcome' }),
  ];
  expect(two.body.data.every(({ outcomeCount }: { outcomeCount: number }) => outcomeCount === 2)).toBe(true);
  expect(all.body.meta.total).toBeGreaterThan(two.body.meta.total);
  const page = await search('limit=5&offset=5&sortBy=closesAt&order=asc&status=OPEN');
  const whole = await search('limit=20&sortBy=closesAt&order=asc&status=OPEN');
  expect(page.body.data).toEqual(whole.body.data.slice(5, 10));
  const found = await search('search=ETE%20phares&status=OPEN', { 'x-client-capabilities': 'multi_outcome' });
  expect(found.body.data.length).toBeGreaterThan(0);
});

test('a refusal comes in the language that the member chose, else in that of the browser', async () => {
  const { ask, signIn } = open();
  const { headers } = await signIn(ready);
  const refusal = async (more = {}) => (await ask('GET /events/none', undefined, { ...headers, ...more })).body.message;
  expect(await refusal()).toBe('Cet événement est introuvable.');
  expect(await refusal({ 'accept-language': 'en-GB' })).toBe("This event can't be found.");
  await ask('PATCH /regional/preferences', { locale: 'en' }, headers);
  expect(await refusal({ 'accept-language': 'fr-FR' })).toBe("This event can't be found.");
});
