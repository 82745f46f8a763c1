import { useSceneCounts } from '#/features/social/hub/useSceneCounts';

/** What somebody waits for: direct messages and challenges. A league's chat goes on without the member. */
export function usePastilleSocial() {
  const { direct, challenges } = useSceneCounts();
  return direct + challenges;
}
