/*
 * Checks the screen audits on small hand-built trees, without rendering anything.
 */
import { SOMBRE_V2 } from '#/design/tokens/colors';
import {
  compterAplatsVerts,
  compterRougesErreur,
  MARQUE_ACTION_VERTE,
  type RenderedNode,
  textesSousLeMinimum,
} from './designAudits';

const node = (type: string, props: RenderedNode['props'], ...children: (RenderedNode | string)[]): RenderedNode => ({
  type,
  props,
  children,
});
/**
 * The green sits in a nested array after another fill, so it is found only if styles are flattened
 * with the last one winning.
 */
const green = { style: [{ backgroundColor: '#000000' }, [{ backgroundColor: SOMBRE_V2.vert }]] };
const pressable = { ...green, onClick: () => {} };
/**
 * Has neither fill nor handler: the mark alone makes it count, and the green pressable around it
 * then adds nothing.
 */
const marked = node('View', { nativeID: MARQUE_ACTION_VERTE });

test.each([
  ['a marked action inside a green one', node('View', pressable, node('View', {}, marked)), 1],
  [
    'two green actions',
    node('View', {}, node('View', pressable), node('View', { ...green, accessibilityRole: 'button' })),
    2,
  ],
  ['a green surface', node('View', green), 0],
  ['nothing', null, 0],
])('green main actions: %s', (_name, tree, count) => expect(compterAplatsVerts(tree, SOMBRE_V2)).toBe(count));

test('small texts and error colours are found wherever they stand', () => {
  const small = node('Text', { style: { fontSize: 9 } }, 'a', 'b');
  // The tree is an array, and the small text is nested in a larger one whose own string must stay
  // out of the result.
  const tree = [node('Text', { style: [{ fontSize: 12 }, { color: SOMBRE_V2.erreur }] }, 'c', small), node('Text', {})];
  expect(textesSousLeMinimum(tree)).toEqual([{ fontSize: 9, text: 'ab' }]);
  expect(compterRougesErreur(tree, SOMBRE_V2)).toBe(1);
});
