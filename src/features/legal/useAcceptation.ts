import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { codeErreurAuth } from '#/core/api/apiErrors';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { retryText } from '#/core/write/failures';
import { useWrite } from '#/core/write/useWrite';
import { getMe } from '#/features/auth/authApi';
import { ErreurAuth } from '#/features/auth/authErrors';
import {
  acceptationLegaleRequise,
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
  const acceptation = useWrite({
    mutationFn: (shown: LegalVersions) => accepterVersionsLegales(shown),
    canRepeat: true,
    lookUp: async () => {
      const { acceptedTermsVersion = null, acceptedPrivacyVersion = null, ...me } = await getMe();
      if (acceptationLegaleRequise(me)) return null;
      return { answer: { legalAcceptanceRequired: false, acceptedTermsVersion, acceptedPrivacyVersion } };
    },
    onSuccess: (acceptance) => noterAcceptation(client, acceptance),
    onError: (failure) => {
      const perimees = codeErreurAuth(failure) === CODE_VERSION_LEGALE_PERIMEE;
      if (perimees) prendreLesNouvelles(client, failure);
      setMessage(retryText(failure, i18n.t(perimees ? 'legal.gate.outdated' : 'legal.gate.acceptError')));
    },
    refusal: null,
  });

  const accepter = () => {
    if (!versions.data) return;
    setMessage(null);
    acceptation.mutate(versions.data);
  };
  return { versions, message, setMessage, accepter, enCours: acceptation.isPending };
}
