import { VERRE } from '#/design/tokens/surfaceColors';
import { dominanteLisible, fondDeRepli } from './fondVerre';

test.each([
  ['#ffffff', 0.5, '#E0E0E0'],
  ['#ffffff', 0.55, '#FAFAFA'],
  ['#8b3f5f', 0.5, '#8b3f5f'],
  ['#FF0000', 0.5, '#FF0000'],
  ['#808080', 0.55, '#808080'],
  ['rgb(255,255,255)', 0.5, 'rgb(255,255,255)'],
])('%s under a veil of %d becomes %s', (couleur, voile, lisible) => {
  expect(dominanteLisible(couleur, voile)).toBe(lisible);
});

test.each([undefined, null, {}, { dominante: '' }, { dominante: '#fff' }, { dominante: 'rgba(1,2,3,1)' }])(
  '%j gives the fallback ground',
  (fond) => {
    expect(fondDeRepli(fond)).toBe(VERRE.repli);
    expect(fondDeRepli(fond, '#123456')).toBe('#123456');
  },
);
