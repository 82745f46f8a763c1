import type fr from '#/i18n/fr/composer';

export default {} satisfies Record<keyof typeof fr, string>;
