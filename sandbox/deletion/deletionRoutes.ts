import { Hono } from 'hono';
import { isPassword } from '../auth/passwords.ts';
import { HOUSE, purse } from '../base/ledger.ts';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { findEvent } from '../events/eventRoutes.ts';
import { openStakesOf, withdrawStakes } from '../responsible/openStakes.ts';

/** Whatever another member has money against holds the account back. No payments and no counter-offers here. */
function eligibilityOf(world: World, member: Member) {
  const { freeBets, boundBets, klashs, runningChallenges } = openStakesOf(world, member);
  const bets = [
    ...boundBets.map(({ id, eventId, amount, waiting, refunded }) => ({
      id,
      eventTitle: findEvent(world, eventId).title,
      amount,
      matchedAmount: amount - waiting - refunded,
    })),
    ...runningChallenges.map(({ id, event, amount }) => ({
      id,
      eventTitle: event.title,
      amount,
      matchedAmount: amount,
    })),
  ];
  const begun = klashs.filter(({ takes }) => takes.length > 0);
  const untaken = klashs.filter((klash) => !begun.includes(klash));
  const refunds = [...freeBets, ...untaken].reduce((sum, { amount }) => sum + amount, 0);
  return {
    eligible: bets.length + begun.length === 0,
    blockers: { bets, klashs: begun.map(({ id, event, remaining }) => ({ id, eventTitle: event.title, remaining })) },
    acceptedProofs: member.password ? ['code', 'password'] : ['code'],
    balanceForfeited: world.ledger.balance(purse(member.id)) + refunds,
    willBeRefunded: { bets: freeBets.map(({ id }) => ({ id })), klashs: untaken.map(({ id }) => ({ id })) },
  };
}

function checkProof(world: World, member: Member, { code, password, idToken }: Record<string, unknown>) {
  const refuse = (error: unknown) => new Refusal(400, 'Cette identité est refusée.', { error });
  if (idToken) throw refuse('google_account_not_linked');
  if (password) {
    if (!isPassword(password, member.password)) throw refuse('invalid_password');
    return;
  }
  if (!code) throw refuse('deletion_proof_required');
  try {
    world.mailbox.checkCode(member.email, 'ACCOUNT_DELETION', code);
  } catch (failure) {
    throw failure instanceof Refusal ? refuse(failure.details.code) : failure;
  }
}

/** The record stays for the bets that name it, without anything that tells who it was. */
function erase(world: World, member: Member) {
  const { id } = member;
  withdrawStakes(world, member);
  world.ledger.move(purse(id), HOUSE, world.ledger.balance(purse(id)), { type: 'TRANSFER' });
  for (const other of world.members) other.friends = other.friends.filter((friend) => friend !== id);
  Object.assign(member, {
    username: `ancien_${id.slice(0, 8)}`,
    email: `${id}@deleted.invalid`,
    password: undefined,
    twoFactor: undefined,
    bio: undefined,
    avatar: undefined,
    cover: undefined,
    friends: [],
    blocked: true,
  } satisfies Partial<Member>);
}

export function deletionRoutes(world: World) {
  const routes = new Hono();

  routes.get('/users/me/deletion-eligibility', (c) => c.json(eligibilityOf(world, signedIn(world, c))));

  routes.delete('/users/me', async (c) => {
    const member = signedIn(world, c);
    const proof = await bodyOf(c);
    const { eligible, blockers } = eligibilityOf(world, member);
    if (!eligible)
      throw new Refusal(409, 'Tu as encore des paris en jeu.', { error: 'account_has_open_bets', ...blockers });
    checkProof(world, member, proof);
    erase(world, member);
    world.sessions.endAll(member.id);
    return c.json({ ok: true });
  });

  return routes;
}
