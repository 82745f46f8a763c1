import type fr from '#/i18n/fr/challenges';

export default {} satisfies Record<keyof typeof fr, string>;
