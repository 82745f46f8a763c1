import type { Lookup, Visits } from '../visit.ts';

export async function aLeague({ get, one }: Lookup) {
  const { id, name } = one((await get<{ data: { id: string; name: string }[] }>('/groups/my')).data);
  return { groupId: id, groupName: name };
}

export const LEAGUE_CHAT_VISITS: Visits<
  'GroupChatScreen' | 'GroupChatSearch' | 'GroupSharedMedia' | 'GroupStarredMessages'
> = {
  GroupChatScreen: { params: aLeague },
  GroupChatSearch: { params: aLeague },
  GroupSharedMedia: { params: aLeague },
  GroupStarredMessages: { params: aLeague },
};
