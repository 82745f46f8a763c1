import { clipboard, copied } from '#/platform/clipboard/fake';
import { copierSecret } from './copiedSecrets';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a secret leaves the clipboard half a minute after the latest copy', async () => {
  expect(await copierSecret('premier')).toBe(true);
  await jest.advanceTimersByTimeAsync(25_000);
  await copierSecret('second');
  await jest.advanceTimersByTimeAsync(29_999);
  expect(copied.text).toBe('second');
  await jest.advanceTimersByTimeAsync(1);
  expect(copied.text).toBe('');
});

test('what the member copied since stays there', async () => {
  await copierSecret('secret');
  copied.text = 'une adresse';
  await jest.advanceTimersByTimeAsync(30_000);
  expect(copied.text).toBe('une adresse');
});

test('a copy that fails says so, and empties nothing later', async () => {
  copied.text = 'secret';
  const refus = jest.spyOn(clipboard, 'write').mockRejectedValueOnce(new Error('refusé'));
  expect(await copierSecret('secret')).toBe(false);
  refus.mockRestore();
  await jest.advanceTimersByTimeAsync(30_000);
  expect(copied.text).toBe('secret');
});
