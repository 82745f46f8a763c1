import type { showAlert } from './showAlert';

/** A browser knows two answers at most: the way out, and the last of the others. */
export const alerteDuSysteme: typeof showAlert = (title, message, buttons = []) => {
  const texte = [title, message].filter(Boolean).join('\n\n');
  const sortie = buttons.find(({ style }) => style === 'cancel');
  const suite = buttons.findLast((bouton) => bouton !== sortie);
  if (buttons.length > 1) {
    (window.confirm(texte) ? suite : sortie)?.onPress?.();
  } else {
    window.alert(texte);
    buttons[0]?.onPress?.();
  }
};
