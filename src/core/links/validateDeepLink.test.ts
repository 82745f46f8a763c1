import { SITE_DE_LA_MARQUE } from '#/core/environment';
import { validateDeepLink } from './validateDeepLink';

const site = SITE_DE_LA_MARQUE.replace('https://', '');

test.each([
  ['zebrolan://event/5', 'event/5', 'zebrolan://event/5'],
  [`https://${site}/event/5?utm=x#top`, 'event/5', `https://${site}/event/5`],
  ['zebrolan://EVENT/5', 'EVENT/5', 'zebrolan://EVENT/5'],
  ['zebrolan://user/12?ami=1&x=2', 'user/12', 'zebrolan://user/12?ami=1'],
  ['zebrolan://user/12?ami=1&ami=2', 'user/12', 'zebrolan://user/12'],
  ['zebrolan://register?referralCode=A%26b', 'register', 'zebrolan://register?referralCode=A%26b'],
  ['zebrolan://', '', 'zebrolan://'],
  [`https://${site}`, '', `https://${site}/`],
])('%s leads to %p', (address, path, sanitizedUrl) => {
  expect(validateDeepLink(address)).toMatchObject({ ok: true, path, sanitizedUrl });
});

test.each([
  [`http://${site}/event/5`, 'unknown_scheme'],
  ['javascript:alert(1)', 'unknown_scheme'],
  ['', 'unknown_scheme'],
  ['https://exemple.fr/event/5', 'unknown_host'],
  [`https://${site}@exemple.fr/event/5`, 'unknown_host'],
  [`https://${site}:8443/event/5`, 'unknown_host'],
  ['zebrolan://event/abc', 'unknown_path'],
  ['zebrolan://event/5/../../wallet', 'unknown_path'],
  ['zebrolan://join/%2e%2e', 'unknown_path'],
])('%s opens nothing: %s', (address, reason) => {
  expect(validateDeepLink(address)).toEqual({ ok: false, reason });
});
