import type fr from '#/i18n/fr/socialHub';

export default {} satisfies Record<keyof typeof fr, string>;
