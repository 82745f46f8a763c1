import { DeepLinks } from '#/core/links/shareLinks';
import { XP_FILLEUL_INSCRIPTION } from '#/features/progression/referralApi';
import { i18n } from '#/i18n/i18n';
import { shareText } from './shareText';

export const shareReferralCode = (code: string) =>
  shareText(
    i18n.t('referral.shareTitle'),
    i18n.t('referral.shareInvite', { xp: XP_FILLEUL_INSCRIPTION, code }),
    DeepLinks.referral(code),
  );
