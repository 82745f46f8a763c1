import { type RefObject, useEffect } from 'react';

const JEU = 10;

/** Whether something between the finger and the sheet still scrolls that way. */
function defileEncore(cible: EventTarget | null, feuille: HTMLElement, versLeBas: boolean) {
  for (let boite = cible instanceof Element ? cible : null; boite && boite !== feuille; boite = boite.parentElement) {
    const reste = versLeBas ? boite.scrollTop : boite.scrollHeight - boite.clientHeight - boite.scrollTop;
    if (reste > 0.5 && /auto|scroll/.test(getComputedStyle(boite).overflowY)) return true;
  }
  return false;
}

/**
 * A browser that starts to scroll takes the finger away from every gesture. So the first move of a touch decides whose
 * it is, and the browser is kept from scrolling when it is the sheet's.
 */
function partagerLeDoigt(feuille: HTMLElement, prendVersLeHaut: () => boolean) {
  let depart: { x: number; y: number } | undefined;
  let aLaFeuille: boolean | undefined;
  let trainee = false;

  const poser = (event: PointerEvent) => {
    depart = { x: event.clientX, y: event.clientY };
    aLaFeuille = undefined;
    trainee = false;
  };
  const suivre = (event: PointerEvent) => {
    if (depart && Math.abs(event.clientY - depart.y) > JEU) trainee = true;
  };
  const bouger = (event: TouchEvent) => {
    const doigt = event.touches[0];
    if (!depart || !doigt) return;
    if (aLaFeuille === undefined) {
      const [x, y] = [doigt.clientX - depart.x, doigt.clientY - depart.y];
      const vertical = Math.abs(y) > Math.abs(x);
      aLaFeuille = vertical && (y < 0 ? prendVersLeHaut() : !defileEncore(event.target, feuille, true));
    }
    if (aLaFeuille && event.cancelable) event.preventDefault();
  };
  // A mouse that pulled the sheet by one of its buttons has not pressed the button.
  const cliquer = (event: MouseEvent) => {
    if (!trainee) return;
    trainee = false;
    event.stopPropagation();
    event.preventDefault();
  };

  feuille.addEventListener('pointerdown', poser);
  feuille.addEventListener('pointermove', suivre);
  feuille.addEventListener('touchmove', bouger, { passive: false });
  feuille.addEventListener('click', cliquer, true);
  return () => {
    feuille.removeEventListener('pointerdown', poser);
    feuille.removeEventListener('pointermove', suivre);
    feuille.removeEventListener('touchmove', bouger);
    feuille.removeEventListener('click', cliquer, true);
  };
}

const jamais = () => false;

export function useGesteNavigateur(feuille: RefObject<unknown>, prendVersLeHaut = jamais) {
  useEffect(() => {
    const element = feuille.current as HTMLElement | null;
    return element ? partagerLeDoigt(element, prendVersLeHaut) : undefined;
  }, [feuille, prendVersLeHaut]);
}
