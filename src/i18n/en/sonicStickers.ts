import type fr from '#/i18n/fr/sonicStickers';

export default {} satisfies Record<keyof typeof fr, string>;
