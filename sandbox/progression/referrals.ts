import { Refusal } from '../base/refusal.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { recordDeed, rewardReferral } from './deeds.ts';
import { progressOf } from './progress.ts';

/** Notes who brought the member in, by the code of the invitation: the inviter's own name. */
export function applyReferral(world: World, member: Member, code: string) {
  const inviter = world.findMember(code);
  if (!inviter || inviter === member) throw new Refusal(400, "Ce code n'invite personne.", { error: 'invalid_code' });
  if (member.invitedBy) throw new Refusal(409, 'Tu as déjà un parrain.', { error: 'already_referred' });
  member.invitedBy = inviter.id;
  rewardReferral(world, progressOf(world, member.id), 'SIGNUP');
  recordDeed(world, inviter.id, 'referral');
  return inviter;
}
