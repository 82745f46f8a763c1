import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { queryKeys } from '#/core/cache/queryKeys';
import { JOUR } from '#/core/format/dates';
import { matchContacts } from '#/features/social/discovery/discoveryApi';
import { keyValue } from '#/platform/keyValue';
import { adressesDuRepertoire, type RepertoireAdresses } from './addresses';
import { comparerRepertoire } from './comparerRepertoire';

/** It outlasts a sign-out: the account's answer holds until it is withdrawn. */
export const cleConsentement = (accountId: string) => `@zebrolan_contacts_comparaison:${accountId}`;

/** Once the consent is withdrawn, the batches that are left don't go. */
const matchUntil = (signal: AbortSignal) => async (addresses: string[]) =>
  signal.aborted ? [] : matchContacts(addresses);

export const useContactsInscrits = (
  accountId: string | undefined,
  repertoire: RepertoireAdresses | undefined,
  empreinte: string,
  active: boolean,
) =>
  useQuery({
    queryKey: [...queryKeys.contacts.of(accountId), empreinte],
    queryFn: ({ signal }) => comparerRepertoire(repertoire ?? adressesDuRepertoire([]), matchUntil(signal)),
    enabled: active && Boolean(accountId) && Boolean(repertoire?.adresses.length),
    staleTime: JOUR,
    gcTime: JOUR,
    retry: false,
    refetchOnMount: false,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });

export interface ConsentementContacts {
  /** `null` while it is being read. */
  consenti: boolean | null;
  consentir: () => void;
  retirer: () => void;
}

const ignore = () => {};

export function useConsentementContacts(accountId: string | undefined): ConsentementContacts {
  const client = useQueryClient();
  const [known, setKnown] = useState<{ accountId: string; consenti: boolean }>();

  useEffect(() => {
    if (!accountId) return;
    let isCurrent = true;
    void keyValue
      .getItem(cleConsentement(accountId))
      .catch(ignore)
      .then((stored) => isCurrent && setKnown({ accountId, consenti: stored === '1' }));
    return () => {
      isCurrent = false;
    };
  }, [accountId]);

  return {
    consenti: known && known.accountId === accountId ? known.consenti : null,
    consentir: () => {
      if (!accountId) return;
      setKnown({ accountId, consenti: true });
      keyValue.setItem(cleConsentement(accountId), '1').catch(ignore);
    },
    retirer: () => {
      if (!accountId) return;
      setKnown({ accountId, consenti: false });
      client.removeQueries({ queryKey: queryKeys.contacts.of(accountId) });
      keyValue.removeItem(cleConsentement(accountId)).catch(ignore);
    },
  };
}
