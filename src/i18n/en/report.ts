import type fr from '#/i18n/fr/report';

export default {} satisfies Record<keyof typeof fr, string>;
