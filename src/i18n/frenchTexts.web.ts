import i18n from 'i18next';
import { first } from './fr/first';

let texts: Record<string, string | undefined> = first;
let loading: Promise<void> | undefined;

export const frenchTexts = () => texts;

export function loadFrench() {
  if (texts !== first) return;
  loading ??= import('./fr/index').then(
    ({ fr }) => {
      texts = fr;
      // Whoever has asked for one of them too early draws again.
      i18n.emit('languageChanged', i18n.language);
    },
    (failure) => {
      loading = undefined;
      throw failure;
    },
  );
  return loading;
}
