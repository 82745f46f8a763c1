import type { Dessin } from '#/features/shop/art/dessin';

const dessin: Dessin = [
  {
    t: 'path',
    a: {
      d: 'M22.5 28L25 41H47L49.5 28L36 41ZM20 25A2 2 0 0 1 24 25A2 2 0 0 1 20 25ZM48 25A2 2 0 0 1 52 25A2 2 0 0 1 48 25Z',
      fill: 'url(#aGoldD)',
      stroke: 'url(#aGoldD)',
      strokeWidth: 3,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M9.5 28L21.5 42L36 18L50.5 42L62.5 28L57 56Q36 63 15 56ZM9.5 30.4L21.5 44.4L36 20.4L50.5 44.4L62.5 30.4L57 58.4Q36 65.4 15 58.4Z',
      fill: '#6E4200',
      stroke: '#6E4200',
      strokeWidth: 5.9,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M9.5 28L21.5 42L36 18L50.5 42L62.5 28L57 56Q36 63 15 56Z',
      fill: '#FFFBEA',
      stroke: '#FFFBEA',
      strokeWidth: 5,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M9.9 28.5L21.9 42.5L36.4 18.5L50.9 42.5L62.9 28.5L57.4 56.5Q36.4 63.5 15.4 56.5Z',
      fill: 'url(#aGold)',
      stroke: 'url(#aGold)',
      strokeWidth: 4.3,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: { d: 'M9.5 28L21.5 42L36 18L50.5 42L62.5 28L57 56Q36 63 15 56Z', fill: 'url(#aShade)', opacity: 0.45 },
  },
  { t: 'path', a: { d: 'M9.5 28L21.5 42L36 18L50.5 42L62.5 28L57 56Q36 63 15 56Z', fill: 'url(#aGloss)' } },
  { t: 'path', a: { d: 'M13.2 46.8Q36 54 58.8 46.8L57 56Q36 63 15 56Z', fill: '#7C170B' } },
  { t: 'path', a: { d: 'M13.6 47.35Q36.4 54.55 59.2 47.35L57.4 56.55Q36.4 63.55 15.4 56.55Z', fill: 'url(#aRed)' } },
  { t: 'path', a: { d: 'M13.6 47.35Q36.4 54.55 59.2 47.35L57.4 56.55Q36.4 63.55 15.4 56.55Z', fill: 'url(#aShade)' } },
  {
    t: 'path',
    a: {
      d: 'M4 24.5A5 5 0 0 1 14 24.5A5 5 0 0 1 4 24.5ZM30.2 13A5.8 5.8 0 0 1 41.8 13A5.8 5.8 0 0 1 30.2 13ZM58 24.5A5 5 0 0 1 68 24.5A5 5 0 0 1 58 24.5Z',
      fill: '#6E4200',
      stroke: '#6E4200',
      strokeWidth: 0.9,
      strokeLinejoin: 'round',
    },
  },
  { t: 'circle', a: { cx: 9, cy: 24.5, r: 5, fill: 'url(#aGold)' } },
  { t: 'circle', a: { cx: 36, cy: 13, r: 5.8, fill: 'url(#aGold)' } },
  { t: 'circle', a: { cx: 63, cy: 24.5, r: 5, fill: 'url(#aGold)' } },
  { t: 'ellipse', a: { cx: 36, cy: 55, rx: 4.6, ry: 3.4, fill: 'url(#aCream)' } },
  { t: 'ellipse', a: { cx: 23, cy: 53.3, rx: 3, ry: 2.6, fill: 'url(#aCream)' } },
  { t: 'ellipse', a: { cx: 49, cy: 53.3, rx: 3, ry: 2.6, fill: 'url(#aCream)' } },
  {
    t: 'path',
    a: {
      d: 'M36 27L40 34.5L36 42L32 34.5Z',
      fill: 'url(#aRed)',
      stroke: '#8A5208',
      strokeWidth: 0.8,
      strokeLinejoin: 'round',
    },
  },
];

export default dessin;
