import { useTranslation } from 'react-i18next';
import { useDebounce } from '#/core/useDebounce';
import { estAdresseEmail } from './emailAddress';

/** Whoever stops typing this long wonders why the button stays off. */
const PAUSE_MS = 1200;

/** What to say of an address that was left unfinished; null while it is being typed, empty or whole. */
export function useIncompleteAddress(texte: string) {
  const { t } = useTranslation();
  const enPause = useDebounce(texte, PAUSE_MS) === texte;
  return enPause && texte.trim() !== '' && !estAdresseEmail(texte) ? t('onboarding.emailIncomplete') : null;
}
