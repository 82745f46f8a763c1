import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { useWrite } from '#/core/write/useWrite';
import { tellLanguage } from '#/features/auth/serverLanguage';
import { applySavedLanguage, changeLanguage } from '#/i18n/i18n';

/** Each in its own words: whoever looks for theirs can't read the others. */
export const AVAILABLE_LANGUAGES = [
  { code: 'fr', name: 'French', nativeName: 'Français', region: 'FR', sample: 'Ton pari a été accepté' },
  { code: 'en', name: 'English', nativeName: 'English', region: 'GB', sample: 'Your bet has been accepted' },
] as const;

const WRITTEN_BY_THE_SERVER = [
  ['events'],
  ['groups'],
  queryKeys.social.activityFeed,
  ['predictions'],
  ['missions'],
  ['notifications'],
  queryKeys.profile.all,
  queryKeys.shop.all,
  // They name tiers and levels.
  queryKeys.feed.all,
  queryKeys.discover.all,
  queryKeys.xp.levelRewards,
  queryKeys.xp.scale,
];

/** Read before the server knows, they would come in the old language again. */
export const readInNewLanguage = (client: QueryClient) => invalidate(client, ...WRITTEN_BY_THE_SERVER);

export const libelleLangueA11y = (nativeName: string, translatedName: string) =>
  nativeName.toLocaleLowerCase() === translatedName.toLocaleLowerCase()
    ? nativeName
    : `${nativeName}, ${translatedName}`;

export function useLanguage() {
  const { i18n } = useTranslation();
  const client = useQueryClient();
  const { mutateAsync: tell } = useWrite({
    mutationKey: ['language'],
    mutationFn: tellLanguage,
    about: () => null,
    canRepeat: true,
    refusal: null,
  });
  const [isLoading, setLoading] = useState(true);
  useEffect(() => {
    applySavedLanguage().then(() => setLoading(false));
  }, []);
  const setLanguage = async (locale: string) => {
    const session = generationDeSession();
    await changeLanguage(locale);
    const isSynced = await tell(locale).then(
      () => true,
      () => false,
    );
    // Another one may have been chosen meanwhile, or the member may have left.
    if (i18n.language !== locale || !sessionToujours(session)) return undefined;
    readInNewLanguage(client);
    return isSynced;
  };
  return {
    currentLanguage: AVAILABLE_LANGUAGES.find(({ code }) => code === i18n.language) ?? AVAILABLE_LANGUAGES[0],
    availableLanguages: AVAILABLE_LANGUAGES,
    /** Answers whether the server took the change too; nothing once that is no longer of interest. */
    setLanguage,
    isLoading,
  };
}
