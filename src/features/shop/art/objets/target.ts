import type { Dessin } from '#/features/shop/art/dessin';

const dessin: Dessin = [
  {
    t: 'path',
    a: {
      d: 'M3.5 39A29 29 0 0 1 61.5 39A29 29 0 0 1 3.5 39ZM3.5 41.4A29 29 0 0 1 61.5 41.4A29 29 0 0 1 3.5 41.4Z',
      fill: '#6E4200',
    },
  },
  { t: 'circle', a: { cx: 32.5, cy: 39, r: 28.5, fill: 'url(#aGold)' } },
  { t: 'circle', a: { cx: 32, cy: 38.4, r: 25.9, fill: '#0B4A35' } },
  { t: 'circle', a: { cx: 32.5, cy: 39, r: 25.8, fill: 'url(#aGreen)' } },
  { t: 'circle', a: { cx: 32.5, cy: 39, r: 19.2, fill: 'url(#aCream)' } },
  { t: 'circle', a: { cx: 32.5, cy: 39, r: 12.8, fill: 'url(#aGreen)' } },
  { t: 'circle', a: { cx: 32.5, cy: 39, r: 6.4, fill: 'url(#aCream)' } },
  { t: 'circle', a: { cx: 32.5, cy: 39, r: 25.8, fill: 'url(#aShade)', opacity: 0.8 } },
  { t: 'circle', a: { cx: 32.5, cy: 39, r: 25.8, fill: 'url(#aGloss)' } },
  {
    t: 'path',
    a: {
      d: 'M33.5 40.6L53.5 28',
      fill: 'none',
      stroke: '#04140D',
      strokeWidth: 4,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
      opacity: 0.3,
    },
  },
  {
    t: 'path',
    a: {
      d: 'M32.5 39L55.83 15.67',
      fill: 'none',
      stroke: '#6E4200',
      strokeWidth: 5.2,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M32.5 38.29L55.48 15.31',
      fill: 'none',
      stroke: '#F3C652',
      strokeWidth: 3.2,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M50.18 21.32L49.19 13.26L56.97 5.48L58.31 13.19L66.02 14.53L58.24 22.31ZM50.18 22.92L49.19 14.86L56.97 7.08L58.31 14.79L66.02 16.13L58.24 23.91Z',
      fill: '#6E4200',
      stroke: '#6E4200',
      strokeWidth: 4.9,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M50.18 21.32L49.19 13.26L56.97 5.48L58.31 13.19L66.02 14.53L58.24 22.31Z',
      fill: '#FFFBEA',
      stroke: '#FFFBEA',
      strokeWidth: 4,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M50.58 21.82L49.59 13.76L57.37 5.98L58.71 13.69L66.42 15.03L58.64 22.81Z',
      fill: 'url(#aGold)',
      stroke: 'url(#aGold)',
      strokeWidth: 3.3,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: { d: 'M50.18 21.32L49.19 13.26L56.97 5.48L58.31 13.19L66.02 14.53L58.24 22.31Z', fill: 'url(#aRed)' },
  },
];

export default dessin;
