import { Hono } from 'hono';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { hashPassword, isPassword, isStrongPassword } from './passwords.ts';
import { blockedAccount } from './sessions.ts';

const PURPOSES = ['ACCOUNT_DELETION', 'EMAIL_CHANGE', 'TWO_FACTOR'] as const;

export function passwordRoutes(world: World) {
  const { mailbox, sessions } = world;
  const routes = new Hono();
  const strong = (password: unknown) => {
    if (!isStrongPassword(password)) throw new Refusal(400, 'Ce mot de passe est trop simple.');
    return password;
  };

  routes.post('/auth/forgot-password', async (c) => {
    const { email } = await bodyOf(c);
    // The answer is the same for an unknown address: nobody learns here who has an account.
    const member = world.findMember(email);
    if (member) mailbox.sendCode(member.email, 'PASSWORD');
    return c.json({ ok: true });
  });

  routes.post('/auth/reset-password', async (c) => {
    const { email, code, newPassword } = await bodyOf(c);
    const password = strong(newPassword);
    mailbox.checkCode(text(email), 'PASSWORD', code);
    const member = world.findMember(email);
    if (!member || member.blocked) throw blockedAccount();
    member.password = hashPassword(password);
    sessions.endAll(member.id);
    return c.json({ ok: true });
  });

  routes.patch('/auth/password', async (c) => {
    const member = signedIn(world, c);
    const { currentPassword, newPassword } = await bodyOf(c);
    if (!isPassword(currentPassword, member.password)) throw new Refusal(400, 'Mot de passe actuel incorrect.');
    member.password = hashPassword(strong(newPassword));
    sessions.endAll(member.id, sessions.read(c.req.header('authorization'))?.id);
    return c.json({ ok: true });
  });

  routes.post('/users/me/confirmation-code', async (c) => {
    const member = signedIn(world, c);
    const { purpose } = await bodyOf(c);
    const known = PURPOSES.find((one) => one === purpose);
    if (!known) throw new Refusal(400, 'Ce code ne sert à rien de connu.');
    return c.json(mailbox.sendCode(member.email, known));
  });

  return routes;
}
