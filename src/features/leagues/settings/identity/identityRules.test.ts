import { emojiDeLigueAccepte, nombreDeRaccourcis } from './identityRules';

test('an emoji is measured in code points', () => {
  expect(emojiDeLigueAccepte('🦁'.repeat(10))).toBe(true);
  expect(emojiDeLigueAccepte('🦁'.repeat(11))).toBe(false);
});

test.each([
  [100, 1],
  [360, 5],
  [390, 6],
  [1200, 6],
])('a window of %i shows %i shortcuts', (width, count) => expect(nombreDeRaccourcis(width)).toBe(count));
