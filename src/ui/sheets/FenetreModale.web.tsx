import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { Modal } from 'react-native';
import { useNoGhostClick } from '#/ui/touch/useNoGhostClick';
import { useRetourDuNavigateur } from './retourDuNavigateur.web';

const TITRE = '[role=heading], h1, h2, h3, h4, h5, h6';
let dernier = 0;

/** Screen readers announce a window by its name: that of its title, else the first words in it. */
function nommer(fenetre: HTMLElement) {
  const titre = fenetre.querySelector(TITRE);
  if (titre?.textContent) {
    titre.id ||= `titre-de-fenetre-${++dernier}`;
    fenetre.setAttribute('aria-labelledby', titre.id);
    return;
  }
  fenetre.removeAttribute('aria-labelledby');
  const mots = document.createTreeWalker(fenetre, NodeFilter.SHOW_TEXT).nextNode()?.textContent;
  if (mots) fenetre.setAttribute('aria-label', mots);
}

/**
 * In a page the window that was put in last lies on top: so each is put in when it opens, and not with the screen that
 * may open it. It takes the focus itself, so that Tab starts inside it and no field pops up a keyboard.
 */
export function FenetreModale({ visible = true, onDismiss, ...props }: ComponentProps<typeof Modal>) {
  const [presente, setPresente] = useState(visible);
  if (visible && !presente) setPresente(true);
  useNoGhostClick(visible);
  useRetourDuNavigateur(visible, () => props.onRequestClose?.(undefined as never));
  const fenetre = useRef<HTMLElement>(null);
  // What the window says may have changed with any drawing of it.
  useEffect(() => {
    if (fenetre.current) nommer(fenetre.current);
  });
  if (!presente) return null;
  return (
    <Modal
      {...props}
      focusable={false}
      onDismiss={() => {
        setPresente(false);
        onDismiss?.();
      }}
      ref={fenetre as never}
      visible={visible}
    />
  );
}
