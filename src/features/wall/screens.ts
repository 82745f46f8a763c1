import type { Ecrans } from '#/ui/navigation/screenTable';

export const wallScreens = {} satisfies Ecrans;
