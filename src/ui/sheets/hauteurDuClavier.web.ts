export function suivreEcran(raconter: () => void) {
  window.visualViewport?.addEventListener('resize', raconter);
  return () => window.visualViewport?.removeEventListener('resize', raconter);
}

/** What the keyboard of a phone hides of the page. A page that is zoomed in hides something too, but nothing to avoid. */
export function hauteurDuClavier() {
  const ecran = window.visualViewport;
  // Not `innerHeight`: it grows while a page that slides in reaches beyond the window.
  const page = document.documentElement.clientHeight;
  return ecran && ecran.scale === 1 ? Math.max(0, Math.round(page - ecran.height)) : 0;
}
