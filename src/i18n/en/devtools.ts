import type fr from '#/i18n/fr/devtools';

export default {} satisfies Record<keyof typeof fr, string>;
