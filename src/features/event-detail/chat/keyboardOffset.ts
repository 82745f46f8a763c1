/** How far below the window's top the panel begins, which the keyboard's height doesn't tell. */
export const decalageDuClavier = (haut: number) => haut;
