import type { Lookup, Visits } from '../visit.ts';

const aFriend = ({ me, one }: Lookup) => ({ friendId: one(me.friends) });

export const PROFILE_VISITS: Visits<'FriendProfileScreen' | 'EditProfileScreen' | 'StatsScreen'> = {
  FriendProfileScreen: [
    { name: 'score', params: aFriend, taps: ['profil-meta'] },
    { name: 'menu', params: aFriend, taps: ['profil-menu'] },
    {
      name: 'stranger',
      params: ({ world, one }) => ({ friendId: one(world.members, (m) => m.username === 'bastien_k').id }),
    },
    { name: 'request', params: ({ world, one }) => ({ friendId: one(world.members, (m) => m.username === 'awa').id }) },
  ],
  EditProfileScreen: [
    { name: 'form' },
    { name: 'email', params: () => ({ ouvrir: 'email' }), taps: ['email-envoyer'] },
  ],
  StatsScreen: {},
};
