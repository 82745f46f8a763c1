import type fr from '#/i18n/fr/links';

export default {
  'deepLink.invalid': "This link doesn't lead anywhere in the app.",
} satisfies Record<keyof typeof fr, string>;
