import type fr from '#/i18n/fr/chatInfo';

export default {} satisfies Record<keyof typeof fr, string>;
