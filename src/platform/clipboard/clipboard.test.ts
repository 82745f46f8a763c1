import * as Device from 'expo-clipboard';
import { clipboard } from './index';

const mockPhone = { held: '', isShown: true };
jest.mock('expo-clipboard', () => ({
  getStringAsync: async () => (mockPhone.isShown ? mockPhone.held : ''),
  setStringAsync: async (text: string) => {
    mockPhone.held = text;
  },
}));

test.each([
  ['the secret', ''],
  ['482113', '482113'],
])('behind the lock, the phone shows no clipboard: of %j it keeps %j', async (held, kept) => {
  jest.useFakeTimers();
  mockPhone.isShown = false;
  await Device.setStringAsync(held);
  clipboard.forget('the secret');
  await jest.advanceTimersByTimeAsync(4000);
  mockPhone.isShown = true;
  await jest.advanceTimersByTimeAsync(1000);
  expect(mockPhone.held).toBe(kept);
  jest.useRealTimers();
});
