import { createHash } from 'node:crypto';
import { Hono } from 'hono';
import { BANK, purse } from '../base/ledger.ts';
import { WELCOME_BONUS } from '../base/past.ts';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { meRecord } from '../members/memberRecords.ts';
import { newMember } from '../members/members.ts';
import { applyReferral } from '../progression/referrals.ts';
import { isPassword } from './passwords.ts';
import { blockedAccount } from './sessions.ts';

const ADDRESS = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

/** Test tokens read google-test:address, or apple-test:address:nonce with the hashed nonce that Apple signs. */
function addressInToken(token: unknown, issuer: 'google' | 'apple') {
  const [kind, email = '', nonce] = typeof token === 'string' ? token.split(':') : [];
  if (kind !== `${issuer}-test` || !ADDRESS.test(email)) {
    throw new Refusal(401, 'Cette identité est refusée.', { code: `${issuer}_token_invalid` });
  }
  return { email, nonce };
}

/** The answer of every successful sign-in; a member with two-factor on gets a challenge in its place. */
export function openSession(world: World, member: Member) {
  if (member.blocked) throw blockedAccount();
  return { ...world.sessions.open(member), user: meRecord(world, member) };
}

function signIn(world: World, member: Member, isNewUser?: boolean) {
  if (member.blocked) throw blockedAccount();
  if (member.twoFactor?.enabled) return world.twoFactor.challenge(member);
  return { ...openSession(world, member), ...(isNewUser !== undefined && { isNewUser }) };
}

/** Opens the account that owns the address, or creates it with its welcome bonus. */
function signInOrUp(world: World, email: string, signUp: Record<string, unknown> = {}) {
  const known = world.members.find((member) => member.email.toLowerCase() === email.toLowerCase());
  if (known) return signIn(world, known, false);
  const username = `membre_${world.random.id().slice(0, 6)}`;
  const member = newMember(world.random, world.clock.now(), username, email);
  member.acceptedTerms = text(signUp.termsVersion) || null;
  member.acceptedPrivacy = text(signUp.privacyVersion) || null;
  member.interests = Array.isArray(signUp.interests) ? signUp.interests.map(String) : [];
  world.members.push(member);
  world.ledger.move(BANK, purse(member.id), WELCOME_BONUS, { type: 'BONUS', description: 'ZUV de bienvenue' });
  // An invitation that nobody sent keeps nobody out.
  if (world.findMember(signUp.referralCode)) applyReferral(world, member, text(signUp.referralCode));
  return signIn(world, member, true);
}

export function sessionRoutes(world: World) {
  const { sessions, mailbox } = world;
  const routes = new Hono();

  routes.post('/auth/login', async (c) => {
    const { email, password, twoFactorCode } = await bodyOf(c);
    const member = world.findMember(email);
    if (!member || !isPassword(password, member.password)) {
      throw new Refusal(401, 'Email ou mot de passe incorrect.', { code: 'invalid_credentials' });
    }
    if (twoFactorCode === undefined || !member.twoFactor?.enabled) return c.json(signIn(world, member));
    world.twoFactor.checkCode(member, twoFactorCode);
    return c.json(openSession(world, member));
  });

  routes.post('/auth/google', async (c) => {
    const { idToken, ...signUp } = await bodyOf(c);
    return c.json(signInOrUp(world, addressInToken(idToken, 'google').email, signUp));
  });

  routes.post('/auth/apple', async (c) => {
    const { identityToken, nonce } = await bodyOf(c);
    const identity = addressInToken(identityToken, 'apple');
    if (identity.nonce !== createHash('sha256').update(String(nonce)).digest('hex')) {
      throw new Refusal(401, 'Cette identité est refusée.', { code: 'apple_token_invalid' });
    }
    return c.json(signInOrUp(world, identity.email));
  });

  routes.post('/auth/email/request-code', async (c) => {
    const email = text((await bodyOf(c)).email);
    if (!ADDRESS.test(email)) throw new Refusal(400, 'Cette adresse email est incomplète.');
    return c.json({ ok: true, ...mailbox.sendCode(email, 'SIGN_IN') });
  });

  routes.post('/auth/email/verify', async (c) => {
    const { code, ...signUp } = await bodyOf(c);
    const email = text(signUp.email);
    mailbox.checkCode(email, 'SIGN_IN', code);
    return c.json(signInOrUp(world, email, signUp));
  });

  routes.post('/auth/refresh-token', async (c) => c.json(sessions.refresh((await bodyOf(c)).refreshToken)));

  routes.post('/auth/logout', (c) => {
    const session = sessions.read(c.req.header('authorization'));
    if (session) sessions.end(session);
    return c.json({ ok: true });
  });

  routes.get('/auth/me', (c) => c.json(meRecord(world, signedIn(world, c))));

  return routes;
}
