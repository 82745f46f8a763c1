import type { Visits } from '../visit.ts';

export const DISCOVERY_VISITS: Visits<'AddFriendScreen' | 'ScannerQr' | 'InviterContacts' | 'FollowersListScreen'> = {
  AddFriendScreen: [{}, { name: 'top predictors', taps: ['decouvrir-puce-topDevins'] }],
  ScannerQr: {},
  InviterContacts: {},
  FollowersListScreen: { params: ({ me }) => ({ userId: me.id, tab: 'followers' }) },
};
