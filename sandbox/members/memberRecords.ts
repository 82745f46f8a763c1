import { purse } from '../base/ledger.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { pictureUrl } from '../pictures/pictureUrl.ts';

export const memberCard = (world: World, member: Member) => ({
  id: member.id,
  username: member.username,
  avatarUrl: pictureUrl(world, member.avatar),
});

export const cardOf = (world: World, id: string) => {
  const member = world.members.find((one) => one.id === id);
  return member ? memberCard(world, member) : null;
};

/** The signed-in member, as every session answer and « /auth/me » give it. */
export const meRecord = (world: World, member: Member) => ({
  ...memberCard(world, member),
  email: member.email,
  coverUrl: pictureUrl(world, member.cover),
  bio: member.bio ?? '',
  hasPassword: member.password !== undefined,
  currency: member.currency,
  balance: world.ledger.balance(purse(member.id)),
  onboardingStep: member.onboardingStep,
  legalAcceptanceRequired:
    member.acceptedTerms !== world.legal.termsVersion || member.acceptedPrivacy !== world.legal.privacyVersion,
  acceptedTermsVersion: member.acceptedTerms,
  acceptedPrivacyVersion: member.acceptedPrivacy,
  featureFlags: {
    wall_read: true,
    wall_accept: true,
    wall_create: true,
    wall_negotiate: true,
    wall_share: true,
    wall_comments: true,
    payments_enabled: false,
    multi_outcome_client: true,
  },
});
