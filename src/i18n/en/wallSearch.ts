import type fr from '#/i18n/fr/wallSearch';

export default {} satisfies Record<keyof typeof fr, string>;
