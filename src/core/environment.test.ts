import { baseDePartage, checkApiAddress, SITE_DE_LA_MARQUE } from './environment';

const phone = { version: '1', system: 'android', isRelease: false } as const;

test('the API address is taken as set, or from the page in a browser', () => {
  expect(checkApiAddress(' https://api.test/api/v1 ', phone)).toBe('https://api.test/api/v1');
  expect(checkApiAddress('', { ...phone, system: 'web', pageOrigin: 'http://127.0.0.1:4100' })).toBe(
    'http://127.0.0.1:4100/api/v1',
  );
});

test.each([
  ['', false, 'is not set'],
  ['api.test', false, 'not a web address'],
  ['http://api.test/api/v1', true, 'must use https:// in release builds'],
])('%p stops the start (release: %p)', (address, isRelease, message) => {
  expect(() => checkApiAddress(address, { ...phone, isRelease })).toThrow(message);
});

test.each([
  [' https://share.test/links// ', 'https://share.test/links'],
  ['https://share.test/api', SITE_DE_LA_MARQUE],
  ['https://share.test/API/v1', SITE_DE_LA_MARQUE],
  ['https://share.test/apis', 'https://share.test/apis'],
  ['https://preview-12.vercel.app/x', SITE_DE_LA_MARQUE],
  ['http://share.test', SITE_DE_LA_MARQUE],
  ['', SITE_DE_LA_MARQUE],
])('links shared from %p start with %p', (value, base) => {
  expect(baseDePartage(value)).toBe(base);
});
