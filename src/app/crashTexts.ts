import type { i18n as Translation } from 'i18next';

// This page must stand when everything else has fallen, the text tables included.
export const TEXTES = {
  fr: {
    titre: 'Cet écran a rencontré un problème',
    message: "L'erreur nous a été signalée automatiquement. Tu peux revenir à l'accueil.",
    bouton: "Revenir à l'accueil",
  },
  en: {
    titre: 'This screen ran into a problem',
    message: 'The error was reported automatically. You can go back to the home screen.',
    bouton: 'Back to home',
  },
};

export function langue(): keyof typeof TEXTES {
  try {
    const { i18n } = require('#/i18n/i18n') as { i18n: Translation };
    return i18n.language.startsWith('en') ? 'en' : 'fr';
  } catch {
    return 'fr';
  }
}
