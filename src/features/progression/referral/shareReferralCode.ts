import { DeepLinks } from '#/core/links/shareLinks';
import { shareText } from '#/core/links/shareText';
import { i18n } from '#/i18n/i18n';
import { XP_FILLEUL_INSCRIPTION } from './referralRewards';

/** Never rejects. A sheet that the member closes is no failure. */
export const shareReferralCode = (code: string, onFailure?: () => void) =>
  shareText(
    i18n.t('referral.shareTitle'),
    i18n.t('referral.shareInvite', { xp: XP_FILLEUL_INSCRIPTION, code }),
    DeepLinks.referral(code),
    onFailure,
  );
