import type { Dessin } from '#/features/shop/art/dessin';

const dessin: Dessin = [
  {
    t: 'path',
    a: {
      d: 'M22.75 13.8Q32.91 7.45 36 2.6Q39.09 7.45 49.25 13.8L36 35ZM57.2 21.75Q63.55 31.91 68.4 35Q63.55 38.09 57.2 48.25L36 35ZM49.25 56.2Q39.09 62.55 36 67.4Q32.91 62.55 22.75 56.2L36 35ZM14.8 48.25Q8.45 38.09 3.6 35Q8.45 31.91 14.8 21.75L36 35ZM11 35A25 25 0 0 1 61 35A25 25 0 0 1 11 35ZM22.75 16.2Q32.91 9.85 36 5Q39.09 9.85 49.25 16.2L36 37.4ZM57.2 24.15Q63.55 34.31 68.4 37.4Q63.55 40.49 57.2 50.65L36 37.4ZM49.25 58.6Q39.09 64.95 36 69.8Q32.91 64.95 22.75 58.6L36 37.4ZM14.8 50.65Q8.45 40.49 3.6 37.4Q8.45 34.31 14.8 24.15L36 37.4ZM11 37.4A25 25 0 0 1 61 37.4A25 25 0 0 1 11 37.4Z',
      fill: '#5A2E10',
      stroke: '#5A2E10',
      strokeWidth: 2.9,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M22.75 13.8Q32.91 7.45 36 2.6Q39.09 7.45 49.25 13.8L36 35ZM57.2 21.75Q63.55 31.91 68.4 35Q63.55 38.09 57.2 48.25L36 35ZM49.25 56.2Q39.09 62.55 36 67.4Q32.91 62.55 22.75 56.2L36 35ZM14.8 48.25Q8.45 38.09 3.6 35Q8.45 31.91 14.8 21.75L36 35ZM11 35A25 25 0 0 1 61 35A25 25 0 0 1 11 35Z',
      fill: '#FFF0E2',
      stroke: '#FFF0E2',
      strokeWidth: 2,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M23.15 14.3Q33.31 7.95 36.4 3.1Q39.49 7.95 49.65 14.3L36.4 35.5ZM57.6 22.25Q63.95 32.41 68.8 35.5Q63.95 38.59 57.6 48.75L36.4 35.5ZM49.65 56.7Q39.49 63.05 36.4 67.9Q33.31 63.05 23.15 56.7L36.4 35.5ZM15.2 48.75Q8.85 38.59 4 35.5Q8.85 32.41 15.2 22.25L36.4 35.5ZM11.4 35.5A25 25 0 0 1 61.4 35.5A25 25 0 0 1 11.4 35.5Z',
      fill: 'url(#aBronze)',
      stroke: 'url(#aBronze)',
      strokeWidth: 1.3,
      strokeLinejoin: 'round',
    },
  },
  { t: 'circle', a: { cx: 35.4, cy: 34.2, r: 20.9, fill: '#5A2E10' } },
  { t: 'circle', a: { cx: 36.6, cy: 35.8, r: 20.9, fill: '#FFF0E2', opacity: 0.6 } },
  { t: 'circle', a: { cx: 36, cy: 35, r: 20.8, fill: '#0E2B30' } },
  { t: 'path', a: { d: 'M26 50.4C26.6 45.5 30 44 36 44S45.4 45.5 46 50.4Q36 56 26 50.4Z', fill: 'url(#aBronze)' } },
  { t: 'circle', a: { cx: 36, cy: 33, r: 13, fill: 'url(#aTeal)' } },
  { t: 'circle', a: { cx: 36, cy: 33, r: 13, fill: 'url(#aShade)' } },
  { t: 'circle', a: { cx: 36, cy: 33, r: 13, fill: 'url(#aGloss)' } },
  {
    t: 'path',
    a: {
      d: 'M26.42 29.51A10.2 10.2 0 0 1 30.9 24.17',
      fill: 'none',
      stroke: '#FFFFFF',
      strokeWidth: 1.8,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
      opacity: 0.7,
    },
  },
  {
    t: 'path',
    a: {
      d: 'M36 24.8Q37.39 31.61 44.2 33Q37.39 34.39 36 41.2Q34.61 34.39 27.8 33Q34.61 31.61 36 24.8Z',
      fill: '#FFFFFF',
    },
  },
];

export default dessin;
