import { failing, stored } from '#/platform/keyValue/fake';
import { cleDeBrouillon, ecrireBrouillon, effacerTousLesBrouillons, lireBrouillon } from './drafts';

const key = cleDeBrouillon('dm', 'c1');
beforeEach(() => stored.clear());

test('a draft comes back as it was typed, and one of spaces only is none', async () => {
  ecrireBrouillon(key, ' Salut  ');
  expect(await lireBrouillon(key)).toBe(' Salut  ');
  failing.next('getItem');
  expect(await lireBrouillon(key)).toBeNull();
  ecrireBrouillon(key, '   ');
  expect(await lireBrouillon(key)).toBeNull();
});

test('a sign-out takes all drafts and nothing else', async () => {
  ecrireBrouillon(key, 'Un');
  ecrireBrouillon(cleDeBrouillon('ligue', 'g1'), 'Deux');
  stored.set('@zebrolan_language', 'fr');
  failing.next('getAllKeys');
  await effacerTousLesBrouillons();
  expect(stored.size).toBe(3);
  await effacerTousLesBrouillons();
  expect([...stored.keys()]).toEqual(['@zebrolan_language']);
});
