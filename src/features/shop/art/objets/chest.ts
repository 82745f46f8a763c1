import type { Dessin } from '#/features/shop/art/dessin';

const dessin: Dessin = [
  { t: 'path', a: { d: 'M9 24H63V44H9Z', fill: '#2A1404' } },
  {
    t: 'path',
    a: {
      d: 'M12.5 38A7 7 0 0 1 26.5 38A7 7 0 0 1 12.5 38ZM45.5 38A7 7 0 0 1 59.5 38A7 7 0 0 1 45.5 38ZM23 36A7 7 0 0 1 37 36A7 7 0 0 1 23 36ZM35 36A7 7 0 0 1 49 36A7 7 0 0 1 35 36Z',
      fill: 'url(#aFire)',
      stroke: '#6E4200',
      strokeWidth: 1.2,
    },
  },
  {
    t: 'path',
    a: {
      d: 'M15.17 37.24A4.4 4.4 0 0 1 23.83 37.24M48.17 37.24A4.4 4.4 0 0 1 56.83 37.24M25.67 35.24A4.4 4.4 0 0 1 34.33 35.24M37.67 35.24A4.4 4.4 0 0 1 46.33 35.24',
      fill: 'none',
      stroke: '#B8790F',
      strokeWidth: 1.2,
      strokeLinecap: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M9.5 26C9.5 13.5 17.5 7.5 29 7.5H43C54.5 7.5 62.5 13.5 62.5 26ZM9.5 26C9.5 13.5 17.5 7.5 29 7.5H43C54.5 7.5 62.5 13.5 62.5 26Z',
      fill: '#6E4200',
      stroke: '#6E4200',
      strokeWidth: 5.9,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M9.5 26C9.5 13.5 17.5 7.5 29 7.5H43C54.5 7.5 62.5 13.5 62.5 26Z',
      fill: '#FFFBEA',
      stroke: '#FFFBEA',
      strokeWidth: 5,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M9.9 26.5C9.9 14 17.9 8 29.4 8H43.4C54.9 8 62.9 14 62.9 26.5Z',
      fill: 'url(#aGold)',
      stroke: 'url(#aGold)',
      strokeWidth: 4.3,
      strokeLinejoin: 'round',
    },
  },
  { t: 'path', a: { d: 'M9.5 26C9.5 13.5 17.5 7.5 29 7.5H43C54.5 7.5 62.5 13.5 62.5 26Z', fill: 'url(#aWood2)' } },
  { t: 'path', a: { d: 'M9.5 26C9.5 13.5 17.5 7.5 29 7.5H43C54.5 7.5 62.5 13.5 62.5 26Z', fill: 'url(#aShade)' } },
  { t: 'path', a: { d: 'M9.5 26C9.5 13.5 17.5 7.5 29 7.5H43C54.5 7.5 62.5 13.5 62.5 26Z', fill: 'url(#aGloss)' } },
  {
    t: 'path',
    a: {
      d: 'M17.5 26C17.5 15.5 20.5 9.5 25 7.5H31.5C26.6 9.8 24 15.5 24 26ZM54.5 26C54.5 15.5 51.5 9.5 47 7.5H40.5C45.4 9.8 48 15.5 48 26Z',
      fill: 'url(#aGold)',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M9.5 39.5H62.5V58A5 5 0 0 1 57.5 63H14.5A5 5 0 0 1 9.5 58ZM9.5 41.9H62.5V60.4A5 5 0 0 1 57.5 65.4H14.5A5 5 0 0 1 9.5 60.4Z',
      fill: '#6E4200',
      stroke: '#6E4200',
      strokeWidth: 5.9,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M9.5 39.5H62.5V58A5 5 0 0 1 57.5 63H14.5A5 5 0 0 1 9.5 58Z',
      fill: '#FFFBEA',
      stroke: '#FFFBEA',
      strokeWidth: 5,
      strokeLinejoin: 'round',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M9.9 40H62.9V58.5A5 5 0 0 1 57.9 63.5H14.9A5 5 0 0 1 9.9 58.5Z',
      fill: 'url(#aGold)',
      stroke: 'url(#aGold)',
      strokeWidth: 4.3,
      strokeLinejoin: 'round',
    },
  },
  { t: 'path', a: { d: 'M9.5 39.5H62.5V58A5 5 0 0 1 57.5 63H14.5A5 5 0 0 1 9.5 58Z', fill: 'url(#aWood)' } },
  {
    t: 'path',
    a: {
      d: 'M9.5 51H62.5',
      fill: 'none',
      stroke: '#4F290A',
      strokeWidth: 1.3,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
      opacity: 0.7,
    },
  },
  { t: 'path', a: { d: 'M9.5 39.5H62.5V58A5 5 0 0 1 57.5 63H14.5A5 5 0 0 1 9.5 58Z', fill: 'url(#aShade)' } },
  { t: 'path', a: { d: 'M17.5 39.5H24V63H17.5ZM48 39.5H54.5V63H48Z', fill: 'url(#aGold)' } },
  {
    t: 'path',
    a: {
      d: 'M19.45 44.4A1.3 1.3 0 0 1 22.05 44.4A1.3 1.3 0 0 1 19.45 44.4ZM19.45 58.8A1.3 1.3 0 0 1 22.05 58.8A1.3 1.3 0 0 1 19.45 58.8ZM49.95 44.4A1.3 1.3 0 0 1 52.55 44.4A1.3 1.3 0 0 1 49.95 44.4ZM49.95 58.8A1.3 1.3 0 0 1 52.55 58.8A1.3 1.3 0 0 1 49.95 58.8Z',
      fill: '#8A5208',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M28 40.8A4.8 4.8 0 0 1 32.8 36L39.2 36A4.8 4.8 0 0 1 44 40.8L44 48.7A4.8 4.8 0 0 1 39.2 53.5L32.8 53.5A4.8 4.8 0 0 1 28 48.7ZM28 42.8A4.8 4.8 0 0 1 32.8 38L39.2 38A4.8 4.8 0 0 1 44 42.8L44 50.7A4.8 4.8 0 0 1 39.2 55.5L32.8 55.5A4.8 4.8 0 0 1 28 50.7Z',
      fill: '#6E4200',
    },
  },
  {
    t: 'path',
    a: {
      d: 'M28.6 40.9A4.4 4.4 0 0 1 33 36.5L39 36.5A4.4 4.4 0 0 1 43.4 40.9L43.4 48.7A4.4 4.4 0 0 1 39 53.1L33 53.1A4.4 4.4 0 0 1 28.6 48.7Z',
      fill: 'url(#aGold)',
    },
  },
  {
    t: 'path',
    a: { d: 'M36 40.4A2.8 2.8 0 0 1 37.7 45.4L38.4 48.8H33.6L34.3 45.4A2.8 2.8 0 0 1 36 40.4Z', fill: '#4A3712' },
  },
];

export default dessin;
