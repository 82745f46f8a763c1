/*
 * Finds the chat's field, rows and bubbles by test id and plays the gestures that send a message
 * or pick from a message's menu; each gesture ends once the page shows its effect.
 */
import type { Page } from '@playwright/test';
import { longPress } from './finger.ts';
import { expect } from './sandbox.ts';

export const field = (page: Page) => page.getByTestId('chat-saisie-champ');
// The list keeps the views of rows that have left, out of sight.
export const rows = (page: Page) => page.getByTestId('chat-rangee').filter({ visible: true });
export const row = (page: Page, text: string) => rows(page).filter({ hasText: text });
export const bubble = (page: Page, text: string) => row(page, text).getByTestId(/^bulle-/);

export async function say(page: Page, text: string) {
  await field(page).fill(text);
  await page.getByTestId('chat-saisie-envoyer').tap();
  // Waits for the emptied field, so that a following `say` doesn't write into a pending text.
  await expect(field(page)).toHaveValue('');
}

export async function choose(page: Page, text: string, choice: string) {
  const entry = page.getByTestId(`menu-message-${choice}`);
  await longPress(page, bubble(page, text), entry);
  await entry.tap();
  await expect(page.getByTestId('menu-message-couche')).toHaveCount(0);
}
