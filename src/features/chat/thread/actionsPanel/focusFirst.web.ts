/**
 * Whoever opened the panel by a key is led into it: it stands before its button, and the next key would leave it.
 * Answers how to lead them back once it closes.
 */
export function focusFirst(panel: unknown) {
  const opener = document.activeElement as HTMLElement | null;
  const layer = panel as HTMLElement | null;
  if (!layer || !opener?.matches('[role=button]:focus-visible')) return;
  layer.querySelector<HTMLElement>('[role=button]')?.focus({ preventScroll: true });
  return () => {
    const { activeElement, body } = document;
    if (activeElement === body || layer.contains(activeElement)) opener.focus({ preventScroll: true });
  };
}
