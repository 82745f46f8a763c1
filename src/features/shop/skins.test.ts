import type { InventoryItem, ShopItemType } from './shopRecords';
import { habillageDepuisInventaire } from './skins';

const owned = (type: ShopItemType, id: string, isEquipped = true) =>
  ({ isEquipped, shopItem: { type, previewData: { id } } }) as InventoryItem;

test.each([
  [
    'the first sticker that is worn',
    [owned('KLASH_STICKER', 'de', false), owned('KLASH_STICKER', 'cible'), owned('KLASH_STICKER', 'poing')],
    { autocollant: 'cible', texture: null },
  ],
  ['a texture alone', [owned('KLASH_TEXTURE', 'grain')], { autocollant: null, texture: 'grain' }],
  ["nothing that the app can't draw", [owned('KLASH_STICKER', 'licorne'), owned('KLASH_TEXTURE', 'cible')], null],
])('a skin is %s', (_, inventory, skin) => expect(habillageDepuisInventaire(inventory)).toEqual(skin));
