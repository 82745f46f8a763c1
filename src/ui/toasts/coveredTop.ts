import { createStore } from '#/core/createStore';

/** How far below the status bar the cards reach that drop in at the top of the screen. A toast stands under them. */
export const coveredTop = createStore(0);
