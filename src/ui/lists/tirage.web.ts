/** What the list leaves free while it refreshes. */
export const PLACE = 52;
const ASSEZ = 64;
const RESISTANCE = 0.45;
const JEU = 8;

interface Suite {
  tirer: (distance: number) => void;
  /** `assez`: far enough to refresh. */
  lacher: (assez: boolean) => void;
}

const auDebut = (cible: EventTarget | null, liste: HTMLElement) => {
  for (let boite = cible instanceof Element ? cible : null; boite && boite !== liste; boite = boite.parentElement) {
    if (boite.scrollTop > 0) return false;
  }
  return true;
};

/** Follows a finger that pulls a list down although it stands at its start. */
export function suivreLeTirage(liste: HTMLElement | null, { tirer, lacher }: Suite) {
  if (!liste) return;
  let depart: { x: number; y: number } | null = null;
  let distance = 0;

  const poser = ({ touches: [doigt], target }: TouchEvent) => {
    depart = doigt && auDebut(target, liste) ? { x: doigt.clientX, y: doigt.clientY } : null;
    distance = 0;
  };
  const bouger = (event: TouchEvent) => {
    const doigt = event.touches[0];
    if (!depart || !doigt) return;
    const [x, y] = [doigt.clientX - depart.x, doigt.clientY - depart.y];
    if (distance === 0 && (y < -JEU || Math.abs(x) > Math.abs(y))) depart = null;
    if (!depart || y < JEU) return;
    // The first move decides: a browser that has begun to scroll can't be stopped.
    if (event.cancelable) event.preventDefault();
    distance = (y - JEU) * RESISTANCE;
    tirer(distance);
  };
  const lever = () => {
    if (depart && distance > 0) lacher(distance >= ASSEZ);
    depart = null;
  };

  const fin = new AbortController();
  const { signal } = fin;
  liste.addEventListener('touchstart', poser, { passive: true, signal });
  liste.addEventListener('touchmove', bouger, { passive: false, signal });
  liste.addEventListener('touchend', lever, { signal });
  liste.addEventListener('touchcancel', lever, { signal });
  return () => fin.abort();
}
