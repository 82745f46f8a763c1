import { createStore, useStore } from '#/core/createStore';
import { accessibility } from '#/platform/accessibility';

const reduced = createStore(false);
let changed = false;

// Watched for as long as the app runs, so that a press can ask at any moment and hear what every view sees.
accessibility.subscribe('reduceMotion', (on) => {
  changed = true;
  reduced.set(on);
});
accessibility.read('reduceMotion')?.then(
  (on) => {
    if (!changed) reduced.set(on);
  },
  () => {},
);

/** Whether the member asked for less motion, live. */
export const useMouvementReduit = () => useStore(reduced);

/** The same answer at this moment, for event handlers. */
export const mouvementReduit = reduced.read;
