import type { Ecrans } from '#/ui/navigation/screenTable';

export const callScreens = {} satisfies Ecrans;
