import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from '#/core/toast';
import { useEquipItem, useUnequipItem } from '#/features/shop/shopChanges';
import type { ObjetPossede } from './ApercuObjet';

/** Putting on and taking off, one change at a time. */
export function useEquipement() {
  const { t } = useTranslation();
  const mise = useEquipItem();
  const retrait = useUnequipItem();
  const [marque, setMarque] = useState<string | null>(null);

  function changer(
    { id, shopItem }: ObjetPossede,
    envoyer: (id: string) => Promise<unknown>,
    fait: string,
    echec: string,
  ) {
    setMarque(id);
    void envoyer(shopItem.id)
      .then(
        () => toast.success(fait),
        () => toast.error(echec),
      )
      .then(() => setMarque(null));
  }

  return {
    /** The entry whose change is under way. */
    marque,
    occupe: mise.isPending || retrait.isPending,
    onEquip: (item: ObjetPossede) =>
      changer(item, mise.mutateAsync, t('refonteV2.collection.equipe'), t('refonte.boutique.echecEquiper')),
    onUnequip: (item: ObjetPossede) =>
      changer(item, retrait.mutateAsync, t('refonteV2.collection.retire'), t('refonteV2.progression.echecRetirer')),
  };
}
