import { useSceneCounts } from '#/features/social/hub/useSceneCounts';

/** What waits for the member on the Social tab: the badges of its scenes together. */
export function usePastilleSocial() {
  const { discussions, challenges } = useSceneCounts();
  return discussions + challenges;
}
