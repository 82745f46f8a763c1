import './pluralRules';
import i18n from 'i18next';
import { initReactI18next } from 'react-i18next';
import { keyValue } from '#/platform/keyValue';
import { deviceLocale } from '#/platform/locale';
import { loadEnglish } from './englishTexts';
import type { fr } from './fr/index';
import { loadFrench } from './frenchTexts';
import { tables } from './tables';

declare module 'i18next' {
  interface CustomTypeOptions {
    defaultNS: 'translation';
    keySeparator: false;
    nsSeparator: false;
    resources: { translation: typeof fr };
  }
}

const SUPPORTED = ['fr', 'en'];
const STORAGE_KEY = '@zebrolan_language';

function deviceLanguage() {
  const first = deviceLocale.languages()[0] ?? 'fr';
  return SUPPORTED.includes(first) ? first : 'fr';
}

i18n.use(initReactI18next).init({
  resources: tables,
  lng: deviceLanguage(),
  fallbackLng: 'fr',
  keySeparator: false,
  nsSeparator: false,
  interpolation: { escapeValue: false },
  react: { useSuspense: false },
  initAsync: false,
  // A text that is still to be fetched shows as nothing, not as its key.
  parseMissingKeyHandler: (key, fallback) => fallback ?? (loadFrench()?.catch(() => {}) ? '' : key),
});

export async function loadSavedLanguage(): Promise<string> {
  const saved = await keyValue.getItem(STORAGE_KEY).catch(() => null);
  return saved ?? deviceLanguage();
}

export async function saveLanguage(language: string) {
  await keyValue.setItem(STORAGE_KEY, language).catch(() => {});
}

async function speak(language: string) {
  if (language.startsWith('en')) await loadEnglish();
  if (language !== i18n.language) await i18n.changeLanguage(language);
}

/** Fails, and changes nothing, when the texts can't be fetched. */
export async function changeLanguage(language: string) {
  await speak(language);
  await saveLanguage(language);
}

/** The language that the member chose comes back with the app. */
export async function applySavedLanguage() {
  const saved = await loadSavedLanguage();
  await speak(SUPPORTED.includes(saved) ? saved : deviceLanguage()).catch(() => speak('fr'));
}

export { i18n };
