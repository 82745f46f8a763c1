import { apiClient } from '#/core/api/apiClient';
import { getErrorMessage } from '#/core/api/apiErrors';

/** Tells the server who invited the member. Fails with a text that can be shown. */
export async function applyReferralCode(code: string): Promise<unknown> {
  try {
    return (await apiClient.post('/referrals/apply', { code })).data;
  } catch (failure) {
    throw new Error(getErrorMessage(failure));
  }
}

/** What an invited member earns by signing up. */
export const XP_FILLEUL_INSCRIPTION = 100;

interface Referee {
  id: string;
  createdAt: string;
  signupCompleted: boolean;
  firstBetCompleted: boolean;
  firstWinCompleted: boolean;
  /** Null once that account is deleted. */
  user: { id: string; username: string; avatarUrl: string | null; createdAt: string } | null;
}

export interface ReferralInfo {
  referralCode: string;
  referrals: Referee[];
}

/** Fails with a text that can be shown. */
export async function getMyReferralInfo(): Promise<ReferralInfo> {
  try {
    const { data } = await apiClient.get('/referrals/my');
    if (typeof data?.referralCode !== 'string') throw new TypeError('The answer holds no referral code.');
    return data;
  } catch (failure) {
    throw new Error(getErrorMessage(failure));
  }
}
