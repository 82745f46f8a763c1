import type { Ecrans } from '#/ui/navigation/screenTable';

export const chatScreens = {} satisfies Ecrans;
