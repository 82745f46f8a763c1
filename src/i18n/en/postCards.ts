import type fr from '#/i18n/fr/postCards';

export default {} satisfies Record<keyof typeof fr, string>;
