import { useState } from 'react';
import { enregistrerModaleOuverte } from '#/core/bannerBus';
import { createStore, useStore } from '#/core/createStore';

const held = createStore(false);

/**
 * The window opened last lies on top. Until the answer is called, none opens: those that are open stay. Who holds them
 * back covers the app, and counts as a window before its own has opened.
 */
export function holdBackWindows() {
  held.set(true);
  const release = enregistrerModaleOuverte();
  return () => {
    release();
    held.reset();
  };
}

/** Runs `go` at once, or when windows may open again. */
export function whenAdmitted(go: () => void) {
  if (!held.read()) return go();
  const stop = held.subscribe(() => {
    if (held.read()) return;
    stop();
    go();
  });
}

/** Whether a window that is asked for is open by now. */
export function useAdmitted(isWanted: boolean) {
  const isHeld = useStore(held);
  const [wasOpen, setWasOpen] = useState(false);
  const isOpen = isWanted && (wasOpen || !isHeld);
  if (isOpen !== wasOpen) setWasOpen(isOpen);
  return isOpen;
}
