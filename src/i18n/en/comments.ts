import type fr from '#/i18n/fr/comments';

export default {} satisfies Record<keyof typeof fr, string>;
