import { useQuery } from '@tanstack/react-query';
import { useSession } from '#/core/session/SessionContext';
import { couleurDuCadre } from '#/features/shop/collection/ApercuCadre';
import { equipmentOfQuery, useInventory } from '#/features/shop/shopQueries';
import type { ShopItemType } from '#/features/shop/shopRecords';

/** What a member wears on their profile. Of frames, only one's own is served. */
export function useWorn(memberId: string, ringColour: string) {
  const isMe = useSession().user?.id === memberId;
  const { data: inventory } = useInventory(undefined, { enabled: isMe });
  const { data: equipment } = useQuery({ ...equipmentOfQuery(memberId), enabled: !isMe && memberId !== '' });
  const own = (type: ShopItemType) =>
    isMe ? inventory?.find(({ isEquipped, shopItem }) => isEquipped && shopItem?.type === type)?.shopItem : undefined;
  const ownBadge = own('BADGE');
  const { badge } = equipment ?? {};
  return {
    badge: ownBadge
      ? { name: ownBadge.name, icon: ownBadge.previewData?.icon }
      : badge && { name: badge.label || badge.name, icon: badge.icon },
    ring: couleurDuCadre(own('AVATAR_FRAME')?.previewData, ringColour),
  };
}
