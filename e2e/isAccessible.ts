import { AxeBuilder } from '@axe-core/playwright';
import { expect, type Page } from '@playwright/test';

/** Names what a screen reader, a keyboard or weak eyes would stumble over. */
export async function isAccessible(page: Page, inside = 'body', picture?: string) {
  const axe = new AxeBuilder({ page }).include(inside).withTags(['wcag2a', 'wcag2aa', 'wcag21aa']);
  // It fades from its first frame, and no screen reader is given it.
  axe.exclude('[data-testid="xp-flottant"]');
  if (picture) axe.exclude(`[data-testid="${picture}"]`);
  const { violations } = await axe.analyze();
  expect(violations.map(({ id, nodes }) => [id, nodes.map(({ html }) => html)])).toEqual([]);
}
