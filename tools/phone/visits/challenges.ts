import type { Lookup, Visits } from '../visit.ts';

type Listed = { id: string; status: string; toUserId: string; fromUser: { id: string; username: string } };

const aReceived = async ({ get, one, me }: Lookup, wanted: string) =>
  one(
    (await get<{ data: Listed[] }>('/social/challenges')).data,
    ({ status, toUserId }) => status === wanted && toUserId === me.id,
  );

async function aRival(sandbox: Lookup) {
  const { id, username } = (await aReceived(sandbox, 'ACCEPTED')).fromUser;
  return { friendId: id, friendUsername: username };
}

export const CHALLENGE_VISITS: Visits<'ChallengeDetailScreen' | 'ActivityFeedScreen' | 'H2HScreen'> = {
  ChallengeDetailScreen: {
    params: async (sandbox) => ({ challengeId: (await aReceived(sandbox, 'PENDING')).id }),
    taps: ['defi-detail-accepter'],
  },
  ActivityFeedScreen: {},
  H2HScreen: [
    { name: 'record', params: aRival },
    { name: 'history', params: async (sandbox) => ({ ...(await aRival(sandbox)), initialTab: 'history' as const }) },
  ],
};
