import type fr from '#/i18n/fr/socialHub';

export default {
  'addFriend.scanCode': 'Scan a code',
  'social.nouveau': 'New',
  'social.scene.feed': 'Feed',
  'social.scene.discussions': 'Chats',
  'social.scene.challenges': 'Challenges',
  'social.scene.decouvrir': 'Discover',
  'social.search.feed': 'Search the feed',
  'social.search.discussions': 'Search your chats',
  'social.search.decouvrir': 'Search for a player',
} satisfies Record<keyof typeof fr, string>;
