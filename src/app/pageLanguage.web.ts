import { i18n } from '#/i18n/i18n';

const tell = (language: string) => {
  document.documentElement.lang = language;
};

/** A screen reader picks its voice by the page's language. */
export function followLanguage() {
  tell(i18n.language);
  i18n.on('languageChanged', tell);
}
