import { useDoor } from '#/core/navigation/doors';
import { useResolvedBets, useUserBets } from '#/features/betting/queries/useUserBets';
import type { MembreAffiche } from '#/features/home/blocks/ParieAvecTesAmis';
import { useFriends } from '#/features/social/friends/friendQueries';
import { type EtapeDeDepart, PourBienCommencer } from './PourBienCommencer';

/** The checklist with its steps. It waits until it is known which of them are done. */
export function PremiersPas({ membre, onMasquer }: { membre: MembreAffiche; onMasquer: () => void }) {
  const enJeu = useUserBets().data;
  const resolus = useResolvedBets().data;
  const amis = useFriends().data;
  const ouvrirLesEvenements = useDoor('PopularEvents');
  const chercherUnAmi = useDoor('AddFriendScreen');
  const modifierLeProfil = useDoor('EditProfileScreen');
  if (!enJeu || !resolus || !amis) return null;
  const etapes: EtapeDeDepart[] = [
    {
      cle: 'pari',
      faite: enJeu.length > 0 || resolus.pages.some(({ data }) => data.length > 0),
      onPress: () => ouvrirLesEvenements(),
    },
    { cle: 'ami', faite: amis.length > 0, onPress: () => chercherUnAmi() },
    { cle: 'photo', faite: Boolean(membre.photoUrl), onPress: () => modifierLeProfil() },
  ];
  return <PourBienCommencer {...membre} etapes={etapes} onMasquer={onMasquer} />;
}
