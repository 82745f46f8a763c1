import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { serverNow } from '#/core/serverClock';
import { useSession } from '#/core/session/SessionContext';
import { useActiveChallenges } from '#/features/social/challenges/challengeQueries';
import { desaccords } from './disagreements/desaccords';
import { bilansParAmi } from './friendBalance';

const DISAGREEMENTS_SHOWN = 10;

/** Records and disagreements, as they stood when the screen last came to the front. */
export function useChallengesWithFriends() {
  const myId = useSession().user?.id ?? '';
  const { data, refetch } = useActiveChallenges();
  const [maintenant, setMaintenant] = useState(serverNow);
  useFocusEffect(useCallback(() => setMaintenant(serverNow()), []));
  return {
    maintenant,
    bilanConnu: data !== undefined,
    bilans: bilansParAmi(data ?? [], myId, maintenant),
    disagreements: desaccords(data ?? [], myId, maintenant).slice(0, DISAGREEMENTS_SHOWN),
    refetch,
  };
}
