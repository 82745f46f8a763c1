// What the bench measures. A feature adds one line for each of its long lists, openings and live changes.
import type { Page } from '@playwright/test';
import { conversationsIn } from '../../sandbox/chat/conversations.ts';
import { searchEvents } from '../../sandbox/events/eventSearch.ts';
import type { Sandbox } from '../../sandbox/startSandbox.ts';
import { busyLeague } from './crowd/league.ts';
import { FRIEND, friendOf, meIn } from './crowd/people.ts';
import { discussedPost } from './crowd/posts.ts';
import { scrollBy } from './lists.ts';
import { burst } from './odds.ts';
import type { Place } from './visit.ts';

const id = (testId: string) => `[data-testid="${testId}"]`;
const ids = (start: string) => `[data-testid^="${start}"]`;
const taps =
  (...testIds: string[]) =>
  async (page: Page) => {
    for (const testId of testIds) await page.getByTestId(testId).tap();
  };
const opensTab = (name: string) => (page: Page) => page.getByRole('tab', { name }).last().tap();

/** Those who are offline wait behind a button at the list's end. */
async function showsAllFriends(page: Page) {
  const list = page.getByTestId('amis-liste');
  const others = list.getByRole('button', { name: /^Voir les \d+ autres/ });
  await list.locator(ids('ami-')).first().waitFor();
  while (!(await others.isVisible())) await scrollBy(page, id('amis-liste'), 1000);
  await others.tap();
  await scrollBy(page, id('amis-liste'), -100_000);
}

/** Posts and messages come in many shapes, and each shape is made before it can be recycled. */
const MANY_SHAPES = { mounted: 750 };
const NODES_A_CARD = 45;

export interface List extends Place {
  /** Selectors of the list, and of each of its rows. It holds at least 200 items: see `crowd/`. */
  list: string;
  row: string;
  /** It opens at its end, and is scrolled towards its start. */
  upwards?: boolean;
  /** The most elements that a row may have, on average. */
  nodes?: number;
  /** The most elements that may be made while it is scrolled. */
  mounted?: number;
  /** How far it is scrolled, where the app never shows enough of it for the usual distance. */
  distance?: number;
}

export const EVENTS: List = { route: 'PopularEvents', list: id('events-list'), row: id('event-row') };
const search = { route: 'SearchScreen', arrive: (page: Page) => page.getByTestId('search-input').fill('le') };
const feedRows = ['fil-post-', 'fil-event-', 'fil-wallbet-'].map(ids).join();
const feed: List = { path: '/social', list: id('fil-liste'), row: feedRows, nodes: NODES_A_CARD, ...MANY_SHAPES };
const chat: List = {
  route: 'DirectChat',
  params: (world) => ({ friendId: friendOf(world).id, friendUsername: FRIEND }),
  list: id('chat-liste'),
  row: id('chat-rangee'),
  upwards: true,
  ...MANY_SHAPES,
};

const challenges = (segment: string, row: string): List => ({
  path: '/social',
  arrive: taps('social-tab-defis', `defis-segments-${segment}`),
  list: id('defis-liste'),
  row: ids(row),
});
const leagueActivity = { route: 'GroupDetailScreen', params: busyLeague, list: id('ligue-activite') };

/** Those that members scroll most: their frames are measured too. */
export const DAILY_LISTS: Record<string, List> = {
  events: EVENTS,
  search: { ...search, list: id('search-results'), row: id('search-result') },
  'my bets': { route: 'MyBets', list: id('my-bets-list'), row: `${id('my-bets-row')}, ${id('my-bets-card')}` },
  feed,
  discussions: {
    path: '/social',
    arrive: taps('social-tab-discussions'),
    list: id('discussions-liste'),
    row: ids('discussion-'),
  },
  'direct chat': chat,
  'wallet history': { route: 'WalletHistory', list: id('historique-liste'), row: ids('historique-mouvement-') },
  notifications: {
    route: 'NotificationsScreen',
    list: id('notifications-liste'),
    row: `${ids('notification-')}:not([data-testid$="-suite"])`,
  },
  ranking: {
    path: '/classement',
    arrive: taps('classement-voir-tout'),
    list: id('classement-liste'),
    row: ids('classement-ligne-'),
  },
};

export const LISTS: Record<string, List> = {
  ...DAILY_LISTS,
  predictions: { route: 'PredictionHistory', list: id('pronostics-liste'), row: ids('pronostics-historique-') },
  'running challenges': challenges('enCours', 'defi-encours-'),
  'finished challenges': challenges('termines', 'defi-termine-'),
  friends: { route: 'FriendsListScreen', arrive: showsAllFriends, list: id('amis-liste'), row: ids('ami-') },
  "friends' activity": {
    route: 'ActivityFeedScreen',
    list: id('activite-liste'),
    row: `${id('activite-liste')} div${ids('activite-')}:not(${id('activite-squelette')})`,
  },
  followers: {
    route: 'FollowersListScreen',
    params: (world) => ({ userId: meIn(world).id, tab: 'followers' }),
    list: id('abonnes-liste'),
    row: `div:has(> ${ids('abonne-')}:not(${ids('abonne-suivre-')}))`,
  },
  "a profile's posts": {
    route: 'FriendProfileScreen',
    params: (world) => ({ friendId: friendOf(world).id }),
    arrive: opensTab('Publications'),
    list: id('profil-autre-liste'),
    row: `${id('publication')}, ${id('publication-republiee')}`,
    nodes: NODES_A_CARD,
    ...MANY_SHAPES,
  },
  comments: {
    route: 'PostDetail',
    params: (world) => ({ postId: discussedPost(world).id }),
    list: id('commentaires-liste'),
    row: ids('commentaire-rangee-'),
  },
  // The last fifty gains.
  'XP history': {
    route: 'XPScreen',
    arrive: opensTab('Historique'),
    list: id('xp-liste-history'),
    row: id('xp-gain'),
    distance: 1800,
  },
  'league chat': { ...chat, route: 'GroupChatScreen', params: busyLeague },
  "a league's bets": { ...leagueActivity, arrive: taps('ligue-onglet-activite'), row: ids('activite-mouvement-') },
  "a league's events": {
    ...leagueActivity,
    arrive: taps('ligue-onglet-activite', 'ligue-vue-recent'),
    row: ids('activite-evenement-'),
    // Its facts stand in views of their own, so that no line ends in a dot.
    nodes: NODES_A_CARD + 1,
  },
  'pack market': {
    route: 'SonicStickerPacksMarket',
    list: id('marche-packs-liste'),
    row: `${ids('pack-')}[role=button]`,
  },
  statuses: { route: 'StatusListScreen', list: id('statuts-liste'), row: ids('statut-auteur-') },
};

export interface Opening extends Place {
  /** Selectors of what is tapped, and of what shows that the content is there. */
  tap: string;
  content: string;
}

export const OPENINGS: Record<string, Opening> = {
  'event page': { route: EVENTS.route, tap: `${EVENTS.row} [role=button]`, content: id('event-detail-repartition') },
  'bet sheet': { tap: id('camp-A'), content: id('reglette-bande') },
  search: { tap: id('accueil-recherche'), content: id('search-input') },
};

export interface Change {
  list: List;
  /** Done twice, and counted the second time: a first touch makes what later ones use. */
  happen: (page: Page, sandbox: Sandbox) => Promise<unknown>;
  /** The most rows that may be drawn again. */
  rows: number;
}

async function friendWrites(_: Page, { world }: Sandbox) {
  const chats = conversationsIn(world);
  const { id } = friendOf(world);
  // After a pause, so that the bubble before keeps its corners.
  world.clock.advance(600_000);
  chats.say(chats.between(meIn(world), id), id, { content: 'Tu as vu le score ?' });
}

function oddsMove(_: Page, sandbox: Sandbox) {
  const [first] = searchEvents(sandbox.world, { status: 'OPEN', sortBy: 'popularity', order: 'desc' }, true);
  return burst(sandbox, first ? [first] : []);
}

const letterIn = (field: string) => (page: Page) => page.getByTestId(field).pressSequentially('e');

export const CHANGES: Record<string, Change> = {
  '600 odds of one event': { list: EVENTS, happen: oddsMove, rows: 1 },
  'a like in the feed': { list: feed, happen: (page) => page.getByTestId('publication-coeur').first().tap(), rows: 1 },
  'a message that arrives': { list: chat, happen: friendWrites, rows: 1 },
  'a letter in the chat': { list: chat, happen: letterIn('chat-saisie-champ'), rows: 0 },
};
