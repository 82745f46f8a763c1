import type fr from '#/i18n/fr/friends';

export default {} satisfies Record<keyof typeof fr, string>;
