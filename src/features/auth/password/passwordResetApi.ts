import { apiClient } from '#/core/api/apiClient';
import { normaliserCodeReinitialisation } from './resetCode';

const SILENT = { headers: { 'X-Silent-Error': '1', 'X-No-Retry': '1' } };

export async function demanderCodeReinitialisation(email: string): Promise<void> {
  await apiClient.post('/auth/forgot-password', { email }, SILENT);
}

export async function reinitialiserMotDePasse(email: string, code: string, newPassword: string): Promise<void> {
  await apiClient.post(
    '/auth/reset-password',
    { email, code: normaliserCodeReinitialisation(code), newPassword },
    SILENT,
  );
}
