import { device, opened } from '#/platform/links/fake';
import { enregistrerRouteurInterne, ouvrirLien } from './openLink';

beforeEach(() => {
  opened.length = 0;
  Object.assign(device, { canOpen: true, browserFails: false });
});

test('a link of the app is followed inside it, the rest leaves it', async () => {
  const followed: string[] = [];
  const unregister = enregistrerRouteurInterne(({ path }) => followed.push(path));
  await ouvrirLien('zebrolan://event/5', undefined, { avantNavigationInterne: () => followed.push('closed') });
  await ouvrirLien('mailto:aide@exemple.fr');
  await ouvrirLien('https://exemple.fr/page');
  expect(followed).toEqual(['closed', 'event/5']);
  expect(opened).toEqual([
    { address: 'mailto:aide@exemple.fr', how: 'system' },
    { address: 'https://exemple.fr/page', how: 'inApp' },
  ]);

  // A newer navigation keeps its place when the older one leaves late.
  const newer = enregistrerRouteurInterne(({ path }) => followed.push(`newer ${path}`));
  unregister();
  await ouvrirLien('zebrolan://event/6');
  newer();
  await ouvrirLien('zebrolan://event/7');
  expect(followed.at(-1)).toBe('newer event/6');
  expect(opened.at(-1)).toEqual({ address: 'zebrolan://event/7', how: 'system' });
});

test('two taps open one page, and without a browser of its own the system opens it', async () => {
  device.browserFails = true;
  await Promise.all([ouvrirLien('https://exemple.fr/a'), ouvrirLien('https://exemple.fr/b')]);
  expect(opened).toEqual([{ address: 'https://exemple.fr/a', how: 'system' }]);
  device.canOpen = false;
  await expect(ouvrirLien('https://exemple.fr/c')).rejects.toThrow();
});
