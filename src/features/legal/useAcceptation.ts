import { type QueryClient, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { codeErreurAuth, ErreurAuth } from '#/features/auth/authErrors';
import {
  accepterVersionsLegales,
  CODE_VERSION_LEGALE_PERIMEE,
  type LegalAcceptance,
  type LegalVersions,
} from '#/features/auth/legalVersions';
import type { AuthUser } from '#/features/auth/session';
import { i18n } from '#/i18n/i18n';
import { currentVersionsQuery } from './legalQueries';

/** The gate opens at this answer, before the member's record has been read again. */
function noterAcceptation(client: QueryClient, acceptance: LegalAcceptance) {
  client.setQueryData<AuthUser>(queryKeys.auth.me, (me) => me && { ...me, ...acceptance });
  invalidate(client, queryKeys.auth.me);
}

/** Somebody published newer versions while these were being read. */
function prendreLesNouvelles(client: QueryClient, failure: unknown) {
  const served = failure instanceof ErreurAuth ? failure.versionsCourantes : null;
  if (served) client.setQueryData<LegalVersions>(queryKeys.legal.current, served);
  else invalidate(client, queryKeys.legal.current);
}

/** The versions to accept, and what became of accepting them. */
export function useAcceptation() {
  const client = useQueryClient();
  const versions = useQuery(currentVersionsQuery);
  const [message, setMessage] = useState<string | null>(null);
  const acceptation = useMutation({
    mutationFn: (shown: LegalVersions) => accepterVersionsLegales(shown),
    onMutate: generationDeSession,
    // After a sign-out the record in the cache is another member's.
    onSuccess: (acceptance, _shown, session) => {
      if (sessionToujours(session)) noterAcceptation(client, acceptance);
    },
    onError: (failure) => {
      const perimees = codeErreurAuth(failure) === CODE_VERSION_LEGALE_PERIMEE;
      if (perimees) prendreLesNouvelles(client, failure);
      setMessage(i18n.t(perimees ? 'legal.gate.outdated' : 'legal.gate.acceptError'));
    },
  });

  const accepter = () => {
    if (!versions.data) return;
    setMessage(null);
    acceptation.mutate(versions.data);
  };
  return { versions, message, setMessage, accepter, enCours: acceptation.isPending };
}
