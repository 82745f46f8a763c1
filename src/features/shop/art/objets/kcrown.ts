import type { Dessin } from '#/features/shop/art/dessin';

const dessin: Dessin = [
  {
    t: 'path',
    a: {
      d: 'M17 36H55L63 45.5L36 65L9 45.5ZM17 38.4H55L63 47.9L36 67.4L9 47.9Z',
      fill: '#6E4200',
      stroke: '#6E4200',
      strokeWidth: 5.9,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M17 36H55L63 45.5L36 65L9 45.5Z',
      fill: '#FFFBEA',
      stroke: '#FFFBEA',
      strokeWidth: 5,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M17.4 36.5H55.4L63.4 46L36.4 65.5L9.4 46Z',
      fill: 'url(#aGold)',
      stroke: 'url(#aGold)',
      strokeWidth: 4.3,
      strokeLinejoin: 'round',
    },
  },
  { t: 'path', a: { d: 'M17 36H55L63 45.5L36 65L9 45.5Z', fill: '#5CCBD6' } },
  { t: 'path', a: { d: 'M17 36H30L25 45.5H9ZM9 45.5H25L36 65Z', fill: '#B9F0F4' } },
  { t: 'path', a: { d: 'M30 36H42L47 45.5H25Z', fill: '#FFFFFF' } },
  { t: 'path', a: { d: 'M47 45.5H63L36 65Z', fill: '#1F8C95' } },
  { t: 'path', a: { d: 'M42 36H55L63 45.5H47Z', fill: '#8FE6EC' } },
  { t: 'path', a: { d: 'M17 36H55L63 45.5L36 65L9 45.5Z', fill: 'url(#aGloss)' } },
  {
    t: 'path',
    a: {
      d: 'M17 15L27 24L36 10L45 24L55 15L52 33.5Q36 38.5 20 33.5ZM17 17.4L27 26.4L36 12.4L45 26.4L55 17.4L52 35.9Q36 40.9 20 35.9Z',
      fill: '#6E4200',
      stroke: '#6E4200',
      strokeWidth: 4.9,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M17 15L27 24L36 10L45 24L55 15L52 33.5Q36 38.5 20 33.5Z',
      fill: '#FFFBEA',
      stroke: '#FFFBEA',
      strokeWidth: 4,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M17.4 15.5L27.4 24.5L36.4 10.5L45.4 24.5L55.4 15.5L52.4 34Q36.4 39 20.4 34Z',
      fill: 'url(#aGold)',
      stroke: 'url(#aGold)',
      strokeWidth: 3.3,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: { d: 'M17 15L27 24L36 10L45 24L55 15L52 33.5Q36 38.5 20 33.5Z', fill: 'url(#aShade)', opacity: 0.45 },
  },
  {
    t: 'path',
    a: {
      d: 'M12.6 12.6A4 4 0 0 1 20.6 12.6A4 4 0 0 1 12.6 12.6ZM31.4 7A4.6 4.6 0 0 1 40.6 7A4.6 4.6 0 0 1 31.4 7ZM51.4 12.6A4 4 0 0 1 59.4 12.6A4 4 0 0 1 51.4 12.6Z',
      fill: '#6E4200',
      stroke: '#6E4200',
      strokeWidth: 0.9,
      strokeLinejoin: 'round',
    },
  },
  { t: 'circle', a: { cx: 16.6, cy: 12.6, r: 4, fill: 'url(#aGold)' } },
  { t: 'circle', a: { cx: 36, cy: 7, r: 4.6, fill: 'url(#aGold)' } },
  { t: 'circle', a: { cx: 55.4, cy: 12.6, r: 4, fill: 'url(#aGold)' } },
  { t: 'ellipse', a: { cx: 36, cy: 29.6, rx: 3.8, ry: 3.4, fill: 'url(#aRed)' } },
  { t: 'ellipse', a: { cx: 26.6, cy: 29, rx: 2.4, ry: 2.2, fill: 'url(#aCream)' } },
  { t: 'ellipse', a: { cx: 45.4, cy: 29, rx: 2.4, ry: 2.2, fill: 'url(#aCream)' } },
];

export default dessin;
