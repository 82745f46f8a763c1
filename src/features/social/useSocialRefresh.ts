import { useQueryClient } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { usePullToRefresh } from '#/ui/lists/usePullToRefresh';

const { conversations, groups, social, status } = queryKeys;
const REFRESHED = [
  conversations.all,
  groups.myGroups,
  groups.invitations,
  social.friends,
  social.challenges,
  status.tray,
];

/** A pull on the discussions or on the challenges reads both again. */
export function useSocialRefresh() {
  const client = useQueryClient();
  const reload = () => Promise.all(REFRESHED.map((queryKey) => client.invalidateQueries({ queryKey })));
  return { pull: usePullToRefresh(reload), reload };
}
