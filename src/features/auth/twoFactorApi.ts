import type { AxiosResponse } from 'axios';
import { apiClient } from '#/core/api/apiClient';
import { getErrorMessage, getErrorStatus } from '#/core/api/apiErrors';
import { erreurAuth } from './authErrors';

/** What the member shows besides the app's code: the password, or a code sent by e-mail. */
export type SecurityProof = { password: string } | { emailCode: string };

export interface TwoFactorSetup {
  secret?: string;
  otpauthUrl?: string;
  qrCode?: string;
  qrCodeUrl?: string;
}

const body = ({ data }: AxiosResponse) => data;
const shown = (failure: unknown): never => {
  throw new Error(getErrorMessage(failure));
};
const coded = (failure: unknown): never => {
  throw erreurAuth(failure, getErrorMessage(failure));
};

export const generate2FA = (): Promise<TwoFactorSetup> => apiClient.post('/2fa/generate').then(body, shown);

export const enable2FA = (code: string): Promise<{ backupCodes?: string[] }> =>
  apiClient.post('/2fa/enable', { code }).then(body, shown);

export const disable2FA = (code: string, proof: SecurityProof) =>
  apiClient.delete('/2fa/disable', { data: { code, ...proof } }).then(body, coded);

export const regenerateBackupCodes = (code: string, proof: SecurityProof): Promise<{ backupCodes?: string[] }> =>
  apiClient.post('/2fa/backup-codes/regenerate', { code, ...proof }).then(body, coded);

export const get2FAStatus = (): Promise<{ enabled: boolean }> =>
  apiClient
    .get('/2fa/status')
    .then(body, (failure: unknown) => (getErrorStatus(failure) === 404 ? { enabled: false } : shown(failure)));
