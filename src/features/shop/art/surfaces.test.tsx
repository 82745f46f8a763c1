import { render } from '@testing-library/react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { BlasonV2, tailleDuGlyphe } from './BlasonV2';
import { ObjetIllustre } from './ObjetIllustre';

test('an object is read out once when it has a label, and never without', async () => {
  const { getAllByRole, queryByRole, rerender } = await render(<ObjetIllustre libelle="Trophée" objet="trophy" />);
  expect(getAllByRole('image')).toHaveLength(1);
  await rerender(<ObjetIllustre objet="trophy" />);
  expect(queryByRole('image', { includeHiddenElements: true })).toBeNull();
});

test('an object that the app lacks leaves its place empty', async () => {
  const { toJSON } = await render(<ObjetIllustre objet={'constructor' as 'trophy'} taille={38} />);
  expect(JSON.stringify(toJSON())).not.toContain('RNSVGPath');
});

test.each([
  { initiales: false, fontSize: 26, lineHeight: 30 },
  { initiales: true, fontSize: 19, lineHeight: 22 },
])('a shield 56 wide writes at $fontSize', ({ initiales, ...size }) => {
  expect(tailleDuGlyphe(56, initiales)).toEqual({ ...size, transform: [{ translateY: 2 }] });
});

test('a shield says its label, not its emoji', async () => {
  const shield = await render(<BlasonV2 accessibilityLabel="Les Nocturnes" glyphe="🔥" />, { wrapper: ThemeProvider });
  expect(shield.getByRole('image', { name: 'Les Nocturnes' })).toBeTruthy();
  expect(shield.queryByText('🔥')).toBeNull();
});
