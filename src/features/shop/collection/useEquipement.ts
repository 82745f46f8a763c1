import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from '#/core/toast';
import { useSingleFlight } from '#/core/useSingleFlight';
import { useEquipItem, useUnequipItem } from '#/features/shop/shopChanges';
import type { ObjetPossede } from './ApercuObjet';

/** Putting on and taking off, one change at a time. */
export function useEquipement() {
  const { t } = useTranslation();
  const { mutateAsync: mettre } = useEquipItem();
  const { mutateAsync: retirer } = useUnequipItem();
  const { isRunning: enCours, run: lancer } = useSingleFlight();
  const [marque, setMarque] = useState<string | null>(null);

  function changer(
    { id, shopItem }: ObjetPossede,
    envoyer: (id: string) => Promise<unknown>,
    fait: string,
    echec: string,
  ) {
    lancer(() => {
      setMarque(id);
      return envoyer(shopItem.id).then(
        () => toast.success(fait),
        () => toast.error(echec),
      );
    });
  }

  return {
    /** The entry whose change is under way. */
    marque: enCours ? marque : null,
    occupe: enCours,
    onEquip: (item: ObjetPossede) =>
      changer(item, mettre, t('refonteV2.collection.equipe'), t('refonte.boutique.echecEquiper')),
    onUnequip: (item: ObjetPossede) =>
      changer(item, retirer, t('refonteV2.collection.retire'), t('refonteV2.progression.echecRetirer')),
  };
}
