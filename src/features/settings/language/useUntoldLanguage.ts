import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsOnline } from '#/core/network/useIsOnline';
import { tellLanguage, toldLanguage } from '#/features/auth/serverLanguage';
import { useIsAuthenticated } from '#/features/auth/useAuth';
import { readInNewLanguage } from './useLanguage';

/** By then the sign-in, or the page on which it was chosen, has told it. */
const AFTER_MS = 3000;

async function tellIfUntold(client: QueryClient, language: string) {
  const told = await toldLanguage();
  if (told === language) return;
  await tellLanguage(language);
  if (told) readInNewLanguage(client);
}

/** A language chosen without a connection is told to the server once there is one. */
export function useUntoldLanguage() {
  const { language } = useTranslation().i18n;
  const client = useQueryClient();
  const isSignedIn = useIsAuthenticated();
  const isOnline = useIsOnline();
  useEffect(() => {
    if (!isSignedIn || !isOnline) return;
    const timer = setTimeout(() => tellIfUntold(client, language).catch(() => {}), AFTER_MS);
    return () => clearTimeout(timer);
  }, [isSignedIn, isOnline, language, client]);
}
