import type fr from '#/i18n/fr/chat';

export default {} satisfies Record<keyof typeof fr, string>;
