import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

export const shopScreens = {
  ShopScreen: lazyScreen(() => import('./store/BoutiqueScreen'), 'BoutiqueScreen'),
  InventoryScreen: lazyScreen(() => import('./collection/InventoryScreen'), 'InventoryScreen'),
} satisfies Ecrans;
