import { useSession } from '#/core/session/SessionContext';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useActiveChallenges } from '#/features/social/challenges/challengeQueries';
import { desaccords } from './disagreements/desaccords';
import { bilansParAmi } from './friendBalance';

const DISAGREEMENTS_SHOWN = 10;

/** Records and disagreements, as they stand while the screen is in front. */
export function useChallengesWithFriends() {
  const myId = useSession().user?.id ?? '';
  const { data, refetch } = useActiveChallenges();
  const maintenant = useMaintenantMinute(useAuPremierPlan());
  return {
    maintenant,
    bilanConnu: data !== undefined,
    bilans: bilansParAmi(data ?? [], myId, maintenant),
    disagreements: desaccords(data ?? [], myId, maintenant).slice(0, DISAGREEMENTS_SHOWN),
    refetch,
  };
}
