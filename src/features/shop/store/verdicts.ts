import type { TFunction } from 'i18next';
import { numberOf } from '#/core/api/servedRows';
import { formatZuv } from '#/core/format/amounts';
import type { ShopItem, ShopPack, ShopQuote } from '#/features/shop/shopRecords';

export const RAISONS_CONNUES = [
  'item_unavailable',
  'item_expired',
  'item_not_started',
  'out_of_stock',
  'level_required',
  'already_owned',
  'xp_unlock_only',
  'not_for_sale',
  'insufficient_balance',
] as const;

/** What the purchase sheet says. Amounts are in hundredths, null while unknown. */
export interface VerdictDAchat {
  prix: number | null;
  soldeApres: number | null;
  raison: string | null;
  possible: boolean;
}

const manque = (centimes: number, t: TFunction) => t('refonte.boutique.manque', { montant: formatZuv(centimes) });

function raisonDuRefus({ reason, missingAmount }: ShopQuote, t: TFunction) {
  if (reason === 'insufficient_balance' && typeof missingAmount === 'number') return manque(missingAmount, t);
  const connue = RAISONS_CONNUES.find((raison) => raison === reason);
  return connue ? t(`refonte.boutique.raison.${connue}`) : t('refonte.boutique.raisonInconnue');
}

export function verdictDeLObjet(objet: ShopItem, devis: ShopQuote | undefined, t: TFunction): VerdictDAchat {
  if (!devis) return { prix: objet.price, soldeApres: null, raison: null, possible: false };
  const { price, balanceAfter, purchasable } = devis;
  return {
    prix: numberOf(price) ?? null,
    soldeApres: numberOf(balanceAfter) ?? null,
    raison: purchasable ? null : raisonDuRefus(devis, t),
    possible: purchasable,
  };
}

export function verdictDuPack(
  { price, items, ownedItemCount, purchased }: ShopPack,
  solde: number | null,
  t: TFunction,
): VerdictDAchat {
  const soldeApres = solde === null ? null : solde - price;
  const tropCher = soldeApres !== null && soldeApres < 0 ? manque(-soldeApres, t) : null;
  const raison = items.length > 0 && ownedItemCount >= items.length ? t('refonte.boutique.packDejaTout') : tropCher;
  return { prix: price, soldeApres, raison, possible: !purchased && raison === null };
}
