import type { Dessin } from '#/features/shop/art/dessin';

const dessin: Dessin = [
  {
    t: 'path',
    a: {
      d: 'M9.5 35A26.5 26.5 0 0 1 62.5 35A26.5 26.5 0 0 1 9.5 35ZM9.5 37.54A26.5 26.5 0 0 1 62.5 37.54A26.5 26.5 0 0 1 9.5 37.54Z',
      fill: '#18202E',
      stroke: '#18202E',
      strokeWidth: 3.07,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M9.5 35A26.5 26.5 0 0 1 62.5 35A26.5 26.5 0 0 1 9.5 35Z',
      fill: '#B9C5D8',
      stroke: '#B9C5D8',
      strokeWidth: 2.12,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M9.92 35.53A26.5 26.5 0 0 1 62.92 35.53A26.5 26.5 0 0 1 9.92 35.53Z',
      fill: 'url(#aSlate)',
      stroke: 'url(#aSlate)',
      strokeWidth: 1.38,
      strokeLinejoin: 'round',
    },
  },
  { t: 'circle', a: { cx: 35.36, cy: 34.15, r: 22.15, fill: '#18202E' } },
  { t: 'circle', a: { cx: 36.64, cy: 35.85, r: 22.15, fill: '#B9C5D8', opacity: 0.6 } },
  { t: 'circle', a: { cx: 36, cy: 35, r: 22.05, fill: '#182235' } },
  { t: 'path', a: { d: 'M15.65 43.48Q36 34.58 56.35 43.48A22.05 22.05 0 0 1 15.65 43.48Z', fill: 'url(#aSlate)' } },
  {
    t: 'path',
    a: {
      d: 'M16.71 42.95Q36 34.79 55.29 42.95',
      fill: 'none',
      stroke: '#FFC23A',
      strokeWidth: 1.7,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M36 17.62Q37.8 26.41 46.6 28.22Q37.8 30.02 36 38.82Q34.2 30.02 25.4 28.22Q34.2 26.41 36 17.62Z',
      fill: 'url(#aCream)',
    },
  },
  { t: 'circle', a: { cx: 36, cy: 35, r: 22.05, fill: 'url(#aGloss)', opacity: 0.7 } },
  {
    t: 'path',
    a: {
      d: 'M18.26 29.23A18.66 18.66 0 0 1 28.41 17.96',
      fill: 'none',
      stroke: '#FFFFFF',
      strokeWidth: 2.12,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
      opacity: 0.4,
    },
  },
];

export default dessin;
