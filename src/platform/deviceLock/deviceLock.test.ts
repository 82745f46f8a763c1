import { authenticateAsync } from 'expo-local-authentication';
import { deviceLock } from './index';

jest.mock('expo-local-authentication', () => ({ authenticateAsync: jest.fn() }));

test.each([
  ['not_available', 'system_cancel'],
  ['not_enrolled', 'not_enrolled'],
] as const)('a passing failure never reads as a phone without a lock: %s', async (error, told) => {
  jest.mocked(authenticateAsync).mockResolvedValue({ success: false, error });
  expect(await deviceLock.authenticate('Déverrouiller')).toEqual({ success: false, error: told });
});
