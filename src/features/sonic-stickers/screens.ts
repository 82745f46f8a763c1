import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';
import { transitions } from '#/ui/navigation/transitions';

export const stickerScreens = {
  VideoToStickerScreen: lazyScreen(() => import('./video/VideoToStickerScreen'), 'VideoToStickerScreen', {
    options: transitions.SlideFromRight,
  }),
  CreateSonicStickerScreen: lazyScreen(() => import('./photo/CreateSonicStickerScreen'), 'CreateSonicStickerScreen', {
    options: transitions.SlideFromRight,
  }),
  SonicStickerPacksMarket: lazyScreen(() => import('./packs/market/PacksMarketScreen'), 'PacksMarketScreen', {
    options: transitions.SlideFromRight,
  }),
  SonicStickerPackDetailScreen: lazyScreen(
    () => import('./packs/detail/SonicStickerPackDetailScreen'),
    'SonicStickerPackDetailScreen',
    { options: transitions.SlideFromRight },
  ),
  MyPacks: lazyScreen(() => import('./packs/mine/MyPacksScreen'), 'MyPacksScreen', {
    options: transitions.SlideFromRight,
  }),
  PackEditor: lazyScreen(() => import('./packs/editor/PackEditorScreen'), 'PackEditorScreen', {
    options: transitions.SlideFromRight,
  }),
} satisfies Ecrans;
