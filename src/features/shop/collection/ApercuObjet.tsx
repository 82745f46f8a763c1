import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { replierCouleur } from '#/design/tokens/hues';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { ApercuAutocollant } from '#/features/shop/art/ApercuAutocollant';
import { ApercuTexture } from '#/features/shop/art/ApercuTexture';
import { estAutocollant, estTexture, idHabillage } from '#/features/shop/art/habillages';
import type { InventoryItem, ShopItem } from '#/features/shop/shopRecords';
import { ITEM_TYPE_CONFIG } from '#/features/shop/shopVocabulary';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { ApercuCadre } from './ApercuCadre';

/** An entry of the inventory that holds its item. */
export type ObjetPossede = InventoryItem & { shopItem: ShopItem };

/** An owned item as it is worn. The shop has a preview of its own. */
export function ApercuObjet({ item, taille }: { item: ObjetPossede; taille: number }) {
  const { texte, texteSecondaire } = useRefonteV2();
  const { type, previewData, imageUrl } = item.shopItem;
  const id = idHabillage(previewData);
  const size = Math.round(taille * 0.6);
  if (type === 'KLASH_STICKER' && estAutocollant(id)) return <ApercuAutocollant autocollant={id} taille={taille} />;
  if (type === 'KLASH_TEXTURE' && estTexture(id))
    return (
      <ApercuTexture hauteur={taille} largeur={Math.round(taille * 1.3)} rayon={RAYONS_V2.boutonGrand} texture={id} />
    );
  if (type === 'BADGE' && typeof previewData?.icon === 'string')
    return <Icon color={texte} name={previewData.icon} size={size} />;
  if (imageUrl)
    return <OptimizedImage borderRadius={RAYONS_V2.carteListe} contentFit="contain" size={taille} uri={imageUrl} />;
  if (type !== 'AVATAR_FRAME')
    return <Icon color={texteSecondaire} name={ITEM_TYPE_CONFIG[type]?.icon ?? 'sparkles'} size={size} />;
  const color = typeof previewData?.color === 'string' ? replierCouleur(previewData.color) : undefined;
  return <ApercuCadre previewData={{ color }} taille={taille} teinte={texteSecondaire} />;
}
