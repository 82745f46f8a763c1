import type { PathConfigMap } from '@react-navigation/native';
import { isDeepLinkPathAllowed } from '#/core/links/validateDeepLink';
import type { Routes } from '#/core/navigation/navigationRef';
import { type Onglet, setSocialTabIntent } from '#/core/navigation/tabRequests';
import { appInfo } from '#/platform/appInfo';

type Parse = Record<string, (value: string) => unknown>;

interface Row {
  path: string;
  parse?: Parse;
  alias?: { path: string; parse?: Parse }[];
}

const INVALID = '__invalid__';

/** What may stand after a word is what the gate lets through after it. */
const valueAfter = (word: string, otherwise?: string) => (value: string) =>
  isDeepLinkPathAllowed(`${word}/${value}`) ? value : otherwise;

const anId = valueAfter('event', INVALID);
const parseCode = valueAfter('join', INVALID);
const parseCategorie = valueAfter('events');

const TABS: Record<string, Onglet> = {
  social: 'Social',
  groups: 'Social',
  classement: 'Classement',
  leaderboard: 'Classement',
  predictions: 'Classement',
  wallet: 'Wallet',
  profile: 'Profile',
};

function aTab(value: string): Onglet {
  const word = value.toLowerCase();
  if (word === 'groups') setSocialTabIntent('ligues');
  return TABS[word] ?? 'Home';
}

/** Every address that opens a screen of its own. */
export const ROWS: { [Route in keyof Routes]?: Row } = {
  PopularEvents: { path: 'events/:category?', parse: { category: parseCategorie } },
  EventDetail: { path: 'event/:eventId', parse: { eventId: anId } },
  BetDetail: {
    path: 'bet/:betId',
    parse: { betId: anId, event: valueAfter('event') },
    alias: [{ path: 'receipt/:betId', parse: { betId: anId } }],
  },
  WallBetDetail: { path: 'wall/:wallBetId', parse: { wallBetId: anId } },
  PostDetail: { path: 'post/:postId', parse: { postId: anId } },
  FriendProfileScreen: {
    path: 'user/:friendId',
    parse: { friendId: anId },
    alias: [{ path: 'profile/:friendId', parse: { friendId: anId } }],
  },
  FriendsListScreen: { path: 'friends' },
  NotificationsScreen: { path: 'notifications' },
  ActivityFeedScreen: { path: 'activity' },
  GroupDetailScreen: { path: 'group/:groupId', parse: { groupId: anId } },
  JoinGroupScreen: { path: 'join/:inviteCode', parse: { inviteCode: parseCode } },
  ChallengeDetailScreen: { path: 'challenge/:challengeId', parse: { challengeId: anId } },
  Missions: { path: 'missions' },
  XPScreen: { path: 'xp' },
  AchievementsScreen: { path: 'achievements' },
  PredictionHistory: { path: 'prediction-history' },
  WalletHistory: { path: 'wallet/history' },
  DepositScreen: { path: 'wallet/deposit' },
  ShopScreen: { path: 'shop' },
  InventoryScreen: { path: 'inventory' },
  SonicStickerPacksMarket: { path: 'sonic-packs' },
  MyPacks: { path: 'my-packs', alias: [{ path: 'pack-editor' }] },
  ReferralScreen: { path: 'referral' },
  TermsOfService: { path: 'legal/terms' },
  PrivacyPolicy: { path: 'legal/privacy' },
};

/** Pages for the people who build the app. No address leads to them in a build for members. */
export const DEV_ROWS: Record<string, Row> = appInfo.isRelease
  ? {}
  : {
      RefonteV2GalerieScreen: { path: 'dev/galerie' },
      RefonteCatalogueScreen: { path: 'dev/catalogue' },
      PrimitivesDemoScreen: { path: 'dev/primitives' },
    };

export const pathConfig = {
  initialRouteName: 'MainFlow' as const,
  screens: {
    MainFlow: { screens: { MainTabs: { path: ':tab', parse: { tab: aTab } } } },
    ...ROWS,
    ...DEV_ROWS,
  } as PathConfigMap<Routes>,
};
