import { type QueryClient, useQuery } from '@tanstack/react-query';
import { useSession } from '#/core/session/SessionContext';
import { estAutocollant, estTexture, idHabillage, type Skin } from './art/habillages';
import { equipmentOfQuery, useInventory } from './shopQueries';
import type { Equipment, InventoryItem, ShopItem, ShopItemType } from './shopRecords';

type Porte = ShopItem | null | undefined;

function habillageDe(sticker: Porte, fond: Porte): Skin | null {
  const [idSticker, idFond] = [idHabillage(sticker?.previewData), idHabillage(fond?.previewData)];
  const autocollant = estAutocollant(idSticker) ? idSticker : null;
  const texture = estTexture(idFond) ? idFond : null;
  return autocollant || texture ? { autocollant, texture } : null;
}

export function habillageDepuisInventaire(inventaire: readonly InventoryItem[] | null | undefined) {
  const porte = (type: ShopItemType) =>
    inventaire?.find(({ isEquipped, shopItem }) => isEquipped && shopItem?.type === type)?.shopItem;
  return habillageDe(porte('KLASH_STICKER'), porte('KLASH_TEXTURE'));
}

export const habillageDepuisEquipement = (equipement: Equipment | null | undefined) =>
  habillageDe(equipement?.klashSticker, equipement?.klashTexture);

export const useMonHabillage = () => habillageDepuisInventaire(useInventory().data);

/** The member's own skin is read from the inventory, so that it follows what they put on at once. */
export function useHabillageDe(memberId: string | null | undefined): Skin | null {
  const { user } = useSession();
  const estMoi = Boolean(memberId) && memberId === user?.id;
  const { data: inventaire } = useInventory(undefined, { enabled: estMoi });
  const { data: equipement } = useQuery({ ...equipmentOfQuery(memberId ?? ''), enabled: Boolean(memberId) && !estMoi });
  if (!memberId) return null;
  return estMoi ? habillageDepuisInventaire(inventaire) : habillageDepuisEquipement(equipement);
}

export function prechargerHabillageDe(client: QueryClient, memberId: string) {
  void client.prefetchQuery(equipmentOfQuery(memberId));
}
