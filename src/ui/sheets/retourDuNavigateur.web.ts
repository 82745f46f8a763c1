import { useEffect, useEffectEvent } from 'react';

/** What Back does in each open window: the one opened last lies on top. */
const retours: (() => void)[] = [];

function intercepter(event: NavigateEvent) {
  const retour = retours.at(-1);
  const recule = (event.destination.index ?? 0) < (window.navigation.currentEntry?.index ?? 0);
  // The app's own steps through the history are no press of the button.
  if (!retour || event.navigationType !== 'traverse' || !event.userInitiated || !event.cancelable || !recule) return;
  event.preventDefault();
  retour();
}

/** The browser's Back closes an open window, like that of a phone, and leaves the page under it where it is. */
export function useRetourDuNavigateur(visible: boolean, onRetour: () => void) {
  const retourner = useEffectEvent(onRetour);
  useEffect(() => {
    if (!visible) return;
    const retour = () => retourner();
    // Older browsers lack it: there, Back changes the page under the window.
    if (retours.push(retour) === 1) window.navigation?.addEventListener('navigate', intercepter);
    return () => {
      retours.splice(retours.indexOf(retour), 1);
      if (retours.length === 0) window.navigation?.removeEventListener('navigate', intercepter);
    };
  }, [visible]);
}
