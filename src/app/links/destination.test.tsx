import { validateDeepLink } from '#/core/links/validateDeepLink';
import { consumeSocialTabIntent } from '#/core/navigation/tabRequests';
import { destination } from './destination';
import { etatDepuisChemin } from './etatDepuisChemin';
import { pathConfig } from './pathTable';

const tab = (name: string, ongletParams?: object) => ({
  name: 'MainFlow',
  state: { routes: [{ name: 'MainTabs', params: { tab: name, ...(ongletParams && { ongletParams }) } }] },
});
const screen = (name: string, params?: object) => (params ? { name, params } : { name });

const id = '64B7F0C2A1D3E4F5A6B7C8D9';

const ROADS: [path: string, member: object][] = [
  ['home', tab('Home')],
  ['zarnel', tab('Home')],
  ['social', tab('Social')],
  ['GROUPS', tab('Social')],
  ['wallet', tab('Wallet')],
  ['profile', tab('Profile')],
  ['Leaderboard', tab('Classement')],
  ['predictions', tab('Classement', { periode: 'all_time' })],
  ['events', screen('PopularEvents', { category: undefined })],
  ['events/Cine-club', screen('PopularEvents', { category: 'Cine-club' })],
  [`Event/${id}`, screen('EventDetail', { eventId: id })],
  ['bet/42', screen('BetDetail', { betId: '42' })],
  [`bet/42?event=${id}`, screen('BetDetail', { betId: '42', event: id })],
  ['bet/42?event=../wallet', screen('BetDetail', { betId: '42', event: undefined })],
  ['receipt/42', screen('BetDetail', { betId: '42' })],
  ['wall/42', screen('WallBetDetail', { wallBetId: '42' })],
  ['post/42', screen('PostDetail', { postId: '42' })],
  ['user/42?ami=1&x=2', screen('FriendProfileScreen', { friendId: '42', ami: '1' })],
  ['profile/42', screen('FriendProfileScreen', { friendId: '42' })],
  ['friends', screen('FriendsListScreen')],
  ['notifications', screen('NotificationsScreen')],
  ['activity', screen('ActivityFeedScreen')],
  ['group/42', screen('GroupDetailScreen', { groupId: '42' })],
  ['join/Ligue_1', screen('JoinGroupScreen', { inviteCode: 'Ligue_1' })],
  ['challenge/42', screen('ChallengeDetailScreen', { challengeId: '42' })],
  ['missions', screen('Missions')],
  ['xp', screen('XPScreen')],
  ['achievements', screen('AchievementsScreen')],
  ['prediction-history', screen('PredictionHistory')],
  ['wallet/history', screen('WalletHistory')],
  ['wallet/deposit', screen('DepositScreen')],
  ['shop', screen('ShopScreen')],
  ['inventory', screen('InventoryScreen')],
  ['sonic-packs', screen('SonicStickerPacksMarket')],
  ['my-packs', screen('MyPacks')],
  ['pack-editor', screen('MyPacks')],
  ['referral', screen('ReferralScreen')],
];

const linkTo = (path: string) => {
  const link = validateDeepLink(`zebrolan://${path}`);
  if (!link.ok) throw new Error(`${path} is refused`);
  return link;
};

test.each(ROADS)('%s', (path, forMember) => {
  const link = linkTo(path);
  expect(destination(link, 'member', () => true)).toEqual(forMember);
  // Whoever has no session yet, or is still on the first steps, waits for all of them.
  expect(destination(link, 'visitor', () => true)).toBeUndefined();
  expect(destination(link, 'newcomer', () => true)).toBeUndefined();
});

test.each([
  ['legal/terms', 'TermsOfService'],
  ['legal/privacy', 'PrivacyPolicy'],
])('%s is for everybody', (path, name) => {
  for (const access of ['visitor', 'newcomer', 'member'] as const) {
    expect(destination(linkTo(path), access, () => true)).toEqual({ name });
  }
});

test.each([
  ['register', tab('Home')],
  ['Register', tab('Home')],
  ['referral/AMI42', undefined],
  ['Referral/AMI42', undefined],
])('%s invites a visitor into the sign-up, and disturbs nobody on it', (path, forMember) => {
  expect(destination(linkTo(path), 'visitor', () => true)).toEqual({ name: 'Interests' });
  expect(destination(linkTo(path), 'newcomer', () => true)).toBeUndefined();
  expect(destination(linkTo(path), 'member', () => true)).toEqual(forMember);
});

test('a link to the leagues asks the Social tab for them, once', () => {
  consumeSocialTabIntent();
  destination(linkTo('groups'), 'member', () => true);
  expect([consumeSocialTabIntent(), consumeSocialTabIntent()]).toEqual(['ligues', null]);
});

test.each(['event/xyz', 'event/5%2F..%2F6', 'join/ab', `join/${'a'.repeat(51)}`])(
  'even past the gate, %s hands no screen its broken value',
  (path) => {
    const { params = {} } = etatDepuisChemin(path, pathConfig)?.routes.at(-1) ?? {};
    expect(Object.values(params)).toEqual(['__invalid__']);
  },
);
