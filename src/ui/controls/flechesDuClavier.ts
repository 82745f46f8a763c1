/** For the box around tabs or radios. Only browsers have arrow keys for it. */
export const FLECHES_DU_CLAVIER = {};
