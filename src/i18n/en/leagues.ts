import type fr from '#/i18n/fr/leagues';

export default {} satisfies Record<keyof typeof fr, string>;
