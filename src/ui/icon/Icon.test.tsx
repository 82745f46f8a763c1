/*
 * Renders `Icon` and searches the drawn tree for path data, which tells from which table the
 * outline was taken.
 */
import { render } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { BOLD } from './bold';
import { FILL } from './fill';
import { Icon } from './Icon';
import { REGULAR } from './regular';

/**
 * The tree becomes text, so that a path or a prop can be looked for wherever it stands.
 */
const drawn = async (props: Partial<ComponentProps<typeof Icon>>) => {
  const { toJSON } = await render(<Icon name="heart" {...props} />, { wrapper: ThemeProvider });
  return JSON.stringify(toJSON());
};

// `active` only sets the default weight, so `bold` wins over it in the third row.
test.each([
  { props: {}, outline: REGULAR.heart },
  { props: { active: true }, outline: FILL.heart },
  { props: { active: true, weight: 'bold' }, outline: BOLD.heart },
] as const)('an icon with $props has the right weight', async ({ props, outline }) => {
  expect(await drawn(props)).toContain(outline);
});

// `active` makes the weight `fill`, for which `Icon` drops the stroke.
test('heavier lines are for line icons', async () => {
  expect(await drawn({ epaisseurTrait: 3 })).toContain('"strokeWidth":3');
  expect(await drawn({ epaisseurTrait: 3, active: true })).not.toContain('"strokeWidth"');
});
