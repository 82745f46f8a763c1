import type fr from '#/i18n/fr/wall';

export default {} satisfies Record<keyof typeof fr, string>;
