import type fr from '#/i18n/fr/bubbles';

export default {} satisfies Record<keyof typeof fr, string>;
