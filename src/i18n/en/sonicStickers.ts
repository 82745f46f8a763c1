import type fr from '#/i18n/fr/sonicStickers';

export default {
  'common.error': "That didn't work. Try again.",
  'sonic.createFirst': 'Create a sticker',
  'sonic.createSticker': 'Create a sonic sticker',
  'sonic.ecouter': 'Play',
  'sonic.ecouterA11y': 'Play {{nom}}',
  'sonic.favoriteAdd': 'Add to favourites',
  'sonic.favoriteRemove': 'Remove from favourites',
  'sonic.noStickers': 'No sonic stickers here',
  'sonic.packs.segmentMarket': 'Packs',
  'sonic.picker.discoverPacks': 'Discover packs',
  'sonic.picker.loadError': "Couldn't load stickers",
  'sonic.picker.noAccess': "This sticker can't be added to your favourites.",
  'sonic.picker.tabFavorites': 'Favourites',
  'sonic.picker.tabMine': 'My stickers',
  'sonic.report': 'Report',
  'sonic.reportAlready': "You've already reported this sticker.",
  'sonic.reportConfirm': 'Our team will look into it.',
  'sonic.reportDone': 'Sticker reported',
  'sonic.reportError': "Your report wasn't sent.",
  'sonic.reportTitle': 'Report this sticker?',
} satisfies Record<keyof typeof fr, string>;
