import type { Ecrans } from '#/ui/navigation/screenTable';

export const socialScreens = {} satisfies Ecrans;
