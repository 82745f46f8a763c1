import type fr from '#/i18n/fr/feed';

export default {} satisfies Record<keyof typeof fr, string>;
