import type fr from '#/i18n/fr/calls';

export default {} satisfies Record<keyof typeof fr, string>;
