import { useTranslation } from 'react-i18next';
import { toast } from '#/core/toast';
import { useEquipItem, useUnequipItem } from '#/features/shop/shopChanges';
import type { ObjetPossede } from './ApercuObjet';

/** Putting on and taking off, one change at a time. */
export function useEquipement() {
  const { t } = useTranslation();
  const pose = useEquipItem();
  const retrait = useUnequipItem();
  const occupe = pose.isPending || retrait.isPending;
  const changer = (change: typeof pose, { shopItem }: ObjetPossede, fait: string) => {
    if (!occupe) change.mutate(shopItem.id, { onSuccess: () => toast.success(fait) });
  };
  return {
    /** The item whose change is under way. */
    marque: pose.variables ?? retrait.variables ?? null,
    occupe,
    onEquip: (item: ObjetPossede) => changer(pose, item, t('refonteV2.collection.equipe')),
    onUnequip: (item: ObjetPossede) => changer(retrait, item, t('refonteV2.collection.retire')),
  };
}
