import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { whenIdle } from '#/core/cache/whenIdle';
import { whenStarted } from '#/core/whenStarted';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { prechargerRecherchePopulaire } from '#/features/events/queries/useInfiniteEvents';

/** While the home is shown and idle, reads what its search opens on. */
export function useSearchAhead() {
  const client = useQueryClient();
  const isShown = useAuPremierPlan();
  useEffect(() => {
    let isWanted = isShown;
    void whenStarted()
      .then(whenIdle)
      .then(() => (isWanted ? prechargerRecherchePopulaire(client) : undefined));
    return () => {
      isWanted = false;
    };
  }, [client, isShown]);
}
