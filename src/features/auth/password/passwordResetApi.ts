import { apiClient } from '#/core/api/apiClient';
import { SILENTLY_ONCE } from '#/core/api/silently';
import { normaliserCodeReinitialisation } from './resetCode';

export async function demanderCodeReinitialisation(email: string): Promise<void> {
  await apiClient.post('/auth/forgot-password', { email }, SILENTLY_ONCE);
}

export async function reinitialiserMotDePasse(email: string, code: string, newPassword: string): Promise<void> {
  await apiClient.post(
    '/auth/reset-password',
    { email, code: normaliserCodeReinitialisation(code), newPassword },
    SILENTLY_ONCE,
  );
}
