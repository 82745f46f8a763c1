import type { Lookup, Visits } from '../visit.ts';

async function anOwnedLeague({ get, one }: Lookup) {
  const { data } = await get<{ data: { id: string; myRole: string }[] }>('/groups/my');
  return { groupId: one(data, ({ myRole }) => myRole === 'OWNER').id };
}

export const LEAGUE_SETTINGS_VISITS: Visits<'CreateGroupScreen' | 'GroupSettingsScreen' | 'EditGroupScreen'> = {
  CreateGroupScreen: {},
  GroupSettingsScreen: [
    { params: anOwnedLeague },
    { name: 'successor', params: anOwnedLeague, taps: ['reglages-quitter'] },
  ],
  EditGroupScreen: [
    { params: anOwnedLeague },
    { name: 'stake', params: anOwnedLeague, taps: ['ligue-regle-mise-min'] },
  ],
};
