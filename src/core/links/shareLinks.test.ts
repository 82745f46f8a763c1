import { SITE_DE_LA_MARQUE } from '#/core/environment';
import { originForTelemetry, redactUrlForTelemetry } from './redactUrl';
import { construireLienDePartage, DeepLinks } from './shareLinks';
import { validateDeepLink } from './validateDeepLink';

test.each([
  ['https://api.test/api/', 'profile', 'https://api.test/api/share/profile/9'],
  ['https://site.test//', 'profile', 'https://site.test/user/9'],
] as const)('a %s base gives the address of a %s', (base, kind, address) => {
  expect(construireLienDePartage(base, kind, '9')).toBe(address);
  expect(construireLienDePartage(base, kind, '9', true)).toBe('zebrolan://user/9');
});

test('what members share opens in the app', () => {
  const addresses = [
    ...(['event', 'bet', 'wall', 'post', 'profile', 'group'] as const).map((kind) => DeepLinks[kind]('42')),
    DeepLinks.bet('42', '7'),
    DeepLinks.joinGroup('LIGUE-1'),
    DeepLinks.referral('AMI42'),
    DeepLinks.leaderboard(),
    DeepLinks.shop(),
  ];
  expect(addresses.map((address) => [address, validateDeepLink(address).ok])).toEqual(
    addresses.map((address) => [address, true]),
  );
  expect(DeepLinks.shop()).toBe(`${SITE_DE_LA_MARQUE}/shop`);
});

test.each([
  ['zebrolan://join/ABCD?code=XY&x=1', 'zebrolan://join/[REDACTED]?code=[REDACTED]&x=1'],
  ['https://site.test/USER/7?Token=abc', 'https://site.test/USER/[REDACTED]?Token=[REDACTED]'],
  ['zebrolan://bet/7?event=5', 'zebrolan://bet/[REDACTED]?event=[REDACTED]'],
  ['zebrolan://post/7', 'zebrolan://post/7'],
])('%s is reported as %s', (address, shown) => {
  expect(redactUrlForTelemetry(address)).toBe(shown);
});

test.each([
  ['https://noor:secret@exemple.fr/reset/abc?password=x#access_token=y', 'https://exemple.fr'],
  ['zebrolan://event/abc?session=1', 'zebrolan://event'],
  ['javascript:alert(document.cookie)', ''],
])('of the refused %s only %p is reported', (address, shown) => {
  expect(originForTelemetry(address)).toBe(shown);
});
