import { getCategoryIcon, getStatusBadge } from './eventLabels';

const palette = {
  text: { main: 'main', inverse: 'inverse' },
  status: { error: 'error', warning: 'warning' },
  brand: { accent: 'accent' },
};

test.each([
  ['live', '🔴 En direct', 'main', 'error'],
  ['SOON', '⏰ Bientôt', 'inverse', 'warning'],
  [null, 'Ouvert', 'inverse', 'accent'],
])('an event that is %p wears the badge %p', (status, text, color, bgColor) => {
  expect(getStatusBadge(status, palette)).toEqual({ text, color, bgColor });
});

test('a category that we do not know has an icon too', () => {
  expect(['crypto', 'constructor'].map(getCategoryIcon)).toEqual(['currency-btc', 'target']);
});
