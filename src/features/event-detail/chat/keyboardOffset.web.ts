/** Browsers tell how much of the page the keyboard hides, wherever the panel begins. */
export const decalageDuClavier = (_haut: number) => 0;
