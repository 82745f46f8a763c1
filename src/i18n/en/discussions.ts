import type fr from '#/i18n/fr/discussions';

export default {} satisfies Record<keyof typeof fr, string>;
