import type { KeyboardEvent } from 'react';

const PAS: Record<string, number | undefined> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };
const CHOIX = '[role=tab]:not([aria-disabled=true]), [role=radio]:not([aria-disabled=true])';

/** Arrow keys choose the next tab or radio of the box, as in the browser's own groups. */
export const FLECHES_DU_CLAVIER = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const pas = PAS[event.key];
    const choix = [...event.currentTarget.querySelectorAll<HTMLElement>(CHOIX)];
    const place = choix.indexOf(document.activeElement as HTMLElement);
    if (!pas || place < 0) return;
    event.preventDefault();
    const suivant = choix[(place + pas + choix.length) % choix.length];
    suivant?.focus();
    suivant?.click();
  },
};
