/** Whoever opened the panel by a key is led into it: it stands before its button, and the next key would leave it. */
export function focusFirst(panel: unknown) {
  if (!document.activeElement?.matches('[role=button]:focus-visible')) return;
  (panel as HTMLElement | null)?.querySelector<HTMLElement>('[role=button]')?.focus({ preventScroll: true });
}
