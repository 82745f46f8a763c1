import type { Lookup, Visits } from '../visit.ts';

const aBet = ({ world, me, one }: Lookup) => ({ betId: one(world.market.betsOf(me.id)).id });

export const SHARING_VISITS: Visits<'BetDetail' | 'ProfileShare'> = {
  BetDetail: [
    { name: 'page', params: aBet },
    { name: 'share', params: aBet, taps: ['detail-pari-partager'] },
  ],
  ProfileShare: [
    { name: 'own' },
    { name: 'friend', params: ({ me, one }) => ({ userId: one(me.friends) }) },
    { name: 'large code', taps: ['carte-profil-agrandir'] },
  ],
};
