import { estAutocollant, idHabillage } from '#/features/shop/art/habillages';
import type { InventoryItem } from '#/features/shop/shopRecords';

export interface AutocollantPossede {
  shopItemId: string;
  nom: string;
  autocollant: string;
  /** As the server says. */
  equipe: boolean;
}

/** A request under way, to put an item on or to take it off. */
export interface BasculeEnCours {
  id: string;
  equipe: boolean;
}

/** The member's klash stickers, the worn one first. */
export function autocollantsPossedes(inventory: readonly InventoryItem[] | null | undefined): AutocollantPossede[] {
  return (inventory ?? [])
    .flatMap(({ shopItemId, shopItem, isEquipped }) => {
      const autocollant = idHabillage(shopItem?.previewData);
      if (shopItem?.type !== 'KLASH_STICKER' || !estAutocollant(autocollant)) return [];
      return { shopItemId, nom: shopItem.name, autocollant, equipe: isEquipped };
    })
    .sort((one, other) => Number(other.equipe) - Number(one.equipe));
}

/** One sticker is worn at a time. */
export function estEquipe({ shopItemId, equipe }: AutocollantPossede, change: BasculeEnCours | null | undefined) {
  if (change?.id === shopItemId) return change.equipe;
  return equipe && !change?.equipe;
}
