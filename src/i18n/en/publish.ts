import type fr from '#/i18n/fr/publish';

export default {} satisfies Record<keyof typeof fr, string>;
