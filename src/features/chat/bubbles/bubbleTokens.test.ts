import { CLAIR_V2, SOMBRE_V2 } from '#/design/tokens/colorSets';
import { coinsBulle, encresBulle } from './bubbleTokens';

test('the inks of a bubble, by whose it is and where', () => {
  expect(encresBulle(SOMBRE_V2, false)).toMatchObject({ fond: SOMBRE_V2.bulleSienne });
  expect(encresBulle(SOMBRE_V2, false, true)).toMatchObject({ fond: SOMBRE_V2.bulleSalon });
  const mine = encresBulle(CLAIR_V2, true);
  expect(mine.encreHeure).toBe(mine.encre);
  expect(encresBulle(CLAIR_V2, true, true)).toEqual({ fond: '#0C0D0F', encre: '#FFFFFF', encreHeure: '#B6B6B7' });
});

test('the tail is at the bottom, on the side of the sender', () => {
  expect(coinsBulle(true)).toMatchObject({ borderBottomLeftRadius: 18, borderBottomRightRadius: 6 });
  expect(coinsBulle(false)).toMatchObject({ borderBottomLeftRadius: 6, borderBottomRightRadius: 18 });
});
