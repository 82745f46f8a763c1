import { Hono } from 'hono';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { recordDeed } from '../progression/deeds.ts';
import { isPassword } from './passwords.ts';
import { qrPicture } from './qr.ts';
import { openSession } from './sessionRoutes.ts';
import { isTotp, newSecret } from './totp.ts';
import { newBackupCodes } from './twoFactor.ts';

const alreadyOn = () => new Refusal(400, 'La double authentification est déjà activée.');

export function twoFactorRoutes(world: World) {
  const routes = new Hono();

  /** Sensitive changes ask for the app's code and for the account's own proof. */
  function checkProof(member: Member, { code, password, emailCode }: Record<string, unknown>) {
    if (password !== undefined && !isPassword(password, member.password)) {
      throw new Refusal(400, 'Mot de passe incorrect.', { code: 'invalid_password' });
    }
    if (password === undefined) {
      if (emailCode === undefined) {
        throw new Refusal(400, 'Une preuve est demandée.', { code: 'two_factor_proof_required' });
      }
      world.mailbox.checkCode(member.email, 'TWO_FACTOR', emailCode);
    }
    world.twoFactor.checkCode(member, code);
  }

  routes.post('/auth/login/2fa', async (c) => {
    const { challengeToken, code } = await bodyOf(c);
    return c.json(openSession(world, world.twoFactor.answer(challengeToken, code)));
  });

  routes.get('/2fa/status', (c) => c.json({ enabled: signedIn(world, c).twoFactor?.enabled ?? false }));

  routes.post('/2fa/generate', async (c) => {
    const member = signedIn(world, c);
    if (member.twoFactor?.enabled) throw alreadyOn();
    const secret = newSecret();
    member.twoFactor = { secret, enabled: false, backupCodes: [] };
    const otpauthUrl = `otpauth://totp/Zebrolan:${member.username}?secret=${secret}&issuer=Zebrolan`;
    return c.json({ secret, otpauthUrl, qrCode: await qrPicture(otpauthUrl) });
  });

  routes.post('/2fa/enable', async (c) => {
    const { id, twoFactor } = signedIn(world, c);
    const { code } = await bodyOf(c);
    if (twoFactor?.enabled) throw alreadyOn();
    if (!twoFactor || !isTotp(twoFactor.secret, String(code), world.clock.now())) {
      throw new Refusal(400, 'Code invalide.', { code: 'two_factor_invalid' });
    }
    Object.assign(twoFactor, { enabled: true, backupCodes: newBackupCodes() });
    recordDeed(world, id, 'twoFactor');
    return c.json({ enabled: true, backupCodes: twoFactor.backupCodes });
  });

  routes.delete('/2fa/disable', async (c) => {
    const member = signedIn(world, c);
    checkProof(member, await bodyOf(c));
    member.twoFactor = undefined;
    return c.json({ enabled: false });
  });

  routes.post('/2fa/backup-codes/regenerate', async (c) => {
    const member = signedIn(world, c);
    checkProof(member, await bodyOf(c));
    const backupCodes = newBackupCodes();
    if (member.twoFactor) member.twoFactor.backupCodes = backupCodes;
    return c.json({ backupCodes });
  });

  return routes;
}
