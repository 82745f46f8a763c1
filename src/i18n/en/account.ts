import type fr from '#/i18n/fr/account';

export default {} satisfies Record<keyof typeof fr, string>;
