import { useInfiniteQuery } from '@tanstack/react-query';
import { useDoor } from '#/core/navigation/doors';
import { resolvedBetsQuery } from '#/features/betting/queries/betQueries';
import { useUserBets } from '#/features/betting/queries/useUserBets';
import type { MembreAffiche } from '#/features/home/blocks/ParieAvecTesAmis';
import { useFriends } from '#/features/social/friends/friendQueries';
import type { EtapeDeDepart } from './PourBienCommencer';
import { useVisibiliteBienCommencer } from './useVisibiliteBienCommencer';

/** The steps of the checklist, for a new member alone. `attendus`: it isn't known yet whether there are any. */
export function usePremiersPas(membre: MembreAffiche) {
  const { lu, visible: enabled, masquer } = useVisibiliteBienCommencer(membre.identifiant);
  const enJeu = useUserBets({ enabled });
  const resolus = useInfiniteQuery({ ...resolvedBetsQuery(), enabled });
  const amis = useFriends({ enabled });
  const ouvrirLesEvenements = useDoor('PopularEvents');
  const chercherUnAmi = useDoor('AddFriendScreen');
  const modifierLeProfil = useDoor('EditProfileScreen');

  const attendus = !lu || enJeu.isLoading || resolus.isLoading || amis.isLoading;
  if (!enabled || !enJeu.data || !resolus.data || !amis.data) return { attendus, etapes: null, masquer };
  const etapes: EtapeDeDepart[] = [
    {
      cle: 'pari',
      faite: enJeu.data.length > 0 || resolus.data.pages.some(({ data }) => data.length > 0),
      onPress: () => ouvrirLesEvenements(),
    },
    { cle: 'ami', faite: amis.data.length > 0, onPress: () => chercherUnAmi() },
    { cle: 'photo', faite: Boolean(membre.photoUrl), onPress: () => modifierLeProfil() },
  ];
  return { attendus, etapes, masquer };
}
