import { clipboard, copied } from '#/platform/clipboard/fake';
import { copierSecret } from './copiedSecrets';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a secret leaves the clipboard half a minute later, and nothing else does', async () => {
  expect(await copierSecret('secret')).toBe(true);
  await jest.advanceTimersByTimeAsync(29_999);
  expect(copied.text).toBe('secret');
  await jest.advanceTimersByTimeAsync(1);
  expect(copied.text).toBe('');
  await copierSecret('secret');
  copied.text = '482113';
  await jest.advanceTimersByTimeAsync(30_000);
  expect(copied.text).toBe('482113');
});

test('a copy that fails says so, and empties nothing later', async () => {
  copied.text = 'secret';
  const refus = jest.spyOn(clipboard, 'write').mockRejectedValueOnce(new Error('refusé'));
  expect(await copierSecret('secret')).toBe(false);
  refus.mockRestore();
  await jest.advanceTimersByTimeAsync(30_000);
  expect(copied.text).toBe('secret');
});
