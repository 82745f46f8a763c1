import type { ScrollViewInstance } from 'react-native';

const suivies = new WeakSet<HTMLElement>();
/** A hand that shakes while it clicks drags nothing. */
const SEUIL = 5;

function suivre(boite: HTMLElement) {
  let glisse = false;
  boite.addEventListener('mousedown', ({ clientX, button }) => {
    if (button !== 0) return;
    glisse = false;
    const depart = boite.scrollLeft;
    const fin = new AbortController();
    const bouger = (event: MouseEvent) => {
      const chemin = event.clientX - clientX;
      glisse ||= Math.abs(chemin) > SEUIL;
      if (glisse) boite.scrollLeft = depart - chemin;
    };
    window.addEventListener('mousemove', bouger, { signal: fin.signal });
    window.addEventListener('mouseup', () => fin.abort(), { signal: fin.signal });
  });
  // The end of a drag is no click on what lies under the mouse.
  boite.addEventListener(
    'click',
    (event) => {
      if (glisse) event.stopPropagation();
      glisse = false;
    },
    { capture: true },
  );
}

/** For the `ref` of a row that scrolls sideways: a mouse has no wheel for it, and drags it instead. */
export function glisserALaSouris(defilant: ScrollViewInstance | null) {
  const boite = defilant?.getScrollableNode() as HTMLElement | undefined;
  if (!boite || suivies.has(boite)) return;
  suivies.add(boite);
  suivre(boite);
}
