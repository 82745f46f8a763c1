import type { Ecrans } from '#/ui/navigation/screenTable';

export const feedScreens = {} satisfies Ecrans;
