import { parseApiError } from '#/core/api/apiErrors';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import type { ContactMatch } from '#/features/social/discovery/contactMatch';
import { matchContacts } from '#/features/social/discovery/discoveryApi';
import { lotsDe, type RepertoireAdresses } from './addresses';
import { sortedByName } from './entries';

/** A member found among the contacts. */
export interface ContactInscrit {
  user: ContactMatch['user'];
  /** The entries that hold one of their addresses. */
  fiches: string[];
}

export interface ComparaisonRepertoire {
  inscrits: ContactInscrit[];
  /** The server took only the first batches. */
  quotaAtteint: boolean;
  /** This server doesn't compare at all. */
  indisponible: boolean;
}

/** Sends the addresses, one batch after the other, and finds the entries back from their places. */
export async function comparerRepertoire(
  { adresses, fichesParAdresse }: RepertoireAdresses,
  match: (addresses: string[]) => Promise<ContactMatch[]> = matchContacts,
): Promise<ComparaisonRepertoire> {
  const session = generationDeSession();
  const found = new Map<string, ContactInscrit>();
  let quotaAtteint = false;

  for (const lot of lotsDe(adresses)) {
    if (!sessionToujours(session)) break;
    try {
      for (const { index, user } of await match(lot)) {
        const holders = fichesParAdresse.get(lot[index] ?? '');
        const known = found.get(user.id) ?? { user, fiches: [] };
        if (holders) found.set(user.id, { ...known, fiches: [...new Set([...known.fiches, ...holders])] });
      }
    } catch (failure) {
      if (!sessionToujours(session)) break;
      const { statusCode } = parseApiError(failure);
      if (statusCode === 404 && found.size === 0) return { inscrits: [], quotaAtteint: false, indisponible: true };
      if (statusCode !== 429) throw failure;
      quotaAtteint = true;
      break;
    }
  }
  return {
    inscrits: sortedByName([...found.values()], ({ user }) => user.username),
    quotaAtteint,
    indisponible: false,
  };
}
