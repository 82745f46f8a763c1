import type fr from '#/i18n/fr/legal';

export default {
  'legal.gate.accept': 'Accept and continue',
  'legal.gate.acceptError': "Your agreement wasn't saved. Check your connection and try again.",
  'legal.gate.body':
    'The terms of service (version {{terms}}) and the privacy policy (version {{privacy}}) now apply. Read them, then accept them to continue.',
  'legal.gate.loadError': "Couldn't load the current versions. Try again in a moment.",
  'legal.gate.loading': 'Loading the current versions…',
  'legal.gate.logout': 'Sign out',
  'legal.gate.outdated': 'Newer versions have just been published. Read them before you accept.',
  'legal.gate.readPrivacy': 'Privacy policy',
  'legal.gate.readTerms': 'Terms of service',
  'legal.gate.title': 'The rules of Zebrolan',
  'legal.privacy.title': 'Privacy policy',
  'legal.published.cta': 'Read on the website',
  'legal.published.hint': "Opens the page in the app's browser",
  'legal.tos.title': 'Terms of service',
  'refonteV2.securiteAide.cguSurLeSite':
    'The terms of service are published on the Zebrolan website. That version is the one that counts.',
  'refonteV2.securiteAide.confidentialiteSurLeSite':
    'The privacy policy is published on the Zebrolan website. It says which data the app keeps, and why.',
  'refonteV2.securiteAide.sansCopie': 'The app keeps no copy: you always read the current version.',
} satisfies Record<keyof typeof fr, string>;
