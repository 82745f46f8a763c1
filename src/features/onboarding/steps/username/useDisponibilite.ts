import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useDebounce } from '#/core/useDebounce';
import { checkUsernameAvailable, type UsernameCheck } from '#/features/auth/authApi';
import { useUsername } from '#/features/auth/useAuth';
import { estPseudo, memePseudo } from '#/features/members/usernameRules';

const PAUSE = 350;
const FRAICHEUR = 30_000;

const cleDe = (pseudo: string) => ['users', 'username-available', pseudo.toLowerCase()];

/** "inconnu": nobody could be asked, so the server decides when the name is saved. */
export type EtatDuPseudo =
  'vide' | 'malForme' | 'interdit' | 'verification' | 'libre' | 'mien' | 'pris' | 'refuse' | 'inconnu';

const AUCUNE: readonly string[] = [];

function etatServi({ available, reason }: UsernameCheck): EtatDuPseudo {
  if (available) return 'libre';
  return reason === 'invalid' ? 'refuse' : 'pris';
}

/** Whether the typed name can be had, asked once the typing rests. */
export function useDisponibilite(pseudo: string) {
  const client = useQueryClient();
  const tenu = useUsername();
  const pose = useDebounce(pseudo, PAUSE);
  const mien = memePseudo(pseudo, tenu);
  const aDemander = estPseudo(pseudo) && !mien;
  const { data, isError } = useQuery({
    queryKey: cleDe(pose),
    queryFn: () => checkUsernameAvailable(pose),
    enabled: aDemander && pose === pseudo,
    staleTime: FRAICHEUR,
    retry: false,
  });

  const lire = (): EtatDuPseudo => {
    if (pseudo === '') return 'vide';
    if (mien) return 'mien';
    if (/\W/.test(pseudo)) return 'interdit';
    if (!aDemander) return 'malForme';
    if (pose !== pseudo) return 'verification';
    if (data) return etatServi(data);
    return isError ? 'inconnu' : 'verification';
  };
  /** Somebody was quicker. */
  const noterPris = () =>
    client.setQueryData<UsernameCheck>(cleDe(pseudo), { available: false, reason: 'taken', suggestions: [] });

  const etat = lire();
  return { etat, suggestions: (etat === 'pris' && data?.suggestions) || AUCUNE, noterPris };
}
