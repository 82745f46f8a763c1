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
