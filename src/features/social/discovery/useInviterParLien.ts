import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { DeepLinks } from '#/core/links/shareLinks';
import { shareText } from '#/core/links/shareText';
import { useReferralInfo } from '#/features/progression/referral/referralQueries';

export const messageDInvitation = (t: TFunction, code: string | null | undefined) =>
  code ? t('addFriend.inviteMessageWithLink', { code, link: DeepLinks.referral(code) }) : undefined;

/** Shares the member's invitation, once their code is known. */
export function useInviterParLien() {
  const { t } = useTranslation();
  const message = messageDInvitation(t, useReferralInfo().data?.referralCode);
  const inviter = () => {
    if (message) void shareText(t('referral.shareTitle'), message);
  };
  return { pret: message !== undefined, inviter };
}
