import { answerRequests } from '#/core/api/testAnswers';
import { enable2FA, regenerateBackupCodes } from './twoFactorApi';

let body: unknown;
answerRequests(() => ({ body }));

test('backup codes are renewed only when the new ones came', async () => {
  body = { backupCodes: ['A1B2C3D4', null, 7] };
  expect(await regenerateBackupCodes('123456', { password: 'p' })).toEqual({ backupCodes: ['A1B2C3D4'] });
  body = {};
  await expect(regenerateBackupCodes('123456', { password: 'p' })).rejects.toThrow();
  expect(await enable2FA('123456')).toEqual({ backupCodes: [] });
});
