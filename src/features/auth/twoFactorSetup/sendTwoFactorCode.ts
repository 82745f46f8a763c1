import { apiClient } from '#/core/api/apiClient';

export interface ConfirmationCodeAnswer {
  expiresInSec: number;
  resendCooldownSec: number;
}

const SILENT = { headers: { 'X-Silent-Error': '1', 'X-No-Retry': '1' } };

/** Six digits by e-mail, for an account without a password. */
export async function sendTwoFactorCode(): Promise<ConfirmationCodeAnswer> {
  const { data } = await apiClient.post('/users/me/confirmation-code', { purpose: 'TWO_FACTOR' }, SILENT);
  return data;
}
