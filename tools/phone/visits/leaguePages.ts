import type { Visits } from '../visit.ts';
import { aLeague } from './leagueChat.ts';

export const LEAGUE_PAGE_VISITS: Visits<
  'GroupDetailScreen' | 'GroupInvitationsScreen' | 'InviteToGroupScreen' | 'JoinGroupScreen'
> = {
  GroupDetailScreen: [
    { params: aLeague },
    {
      name: 'its other tabs',
      params: aLeague,
      taps: ['ligue-onglet-classement', 'ligue-onglet-membres', 'ligue-onglet-activite', 'ligue-vue-recent'],
    },
  ],
  GroupInvitationsScreen: {},
  InviteToGroupScreen: { params: aLeague },
  JoinGroupScreen: { params: () => ({ inviteCode: 'GOURMET26' }) },
};
