// What the bench measures. A feature adds one line for each of its long lists, openings and live changes.
import type { Page } from '@playwright/test';
import { conversationsIn } from '../../sandbox/chat/conversations.ts';
import { searchEvents } from '../../sandbox/events/eventSearch.ts';
import type { Sandbox } from '../../sandbox/startSandbox.ts';
import { FRIEND, friendOf, meIn } from './crowd.ts';
import { burst } from './odds.ts';
import type { Place } from './visit.ts';

const id = (testId: string) => `[data-testid="${testId}"]`;
const ids = (start: string) => `[data-testid^="${start}"]`;

export interface List extends Place {
  /** Selectors of the list, and of each of its rows. It holds at least 200 items: see `crowd.ts`. */
  list: string;
  row: string;
  /** It opens at its end, and is scrolled towards its start. */
  upwards?: boolean;
  /** The most elements that a row may have, on average. */
  nodes?: number;
  /** The most elements that may be made while it is scrolled. */
  mounted?: number;
}

export const EVENTS: List = { route: 'PopularEvents', list: id('events-list'), row: id('event-row'), mounted: 300 };
const search = { route: 'SearchScreen', arrive: (page: Page) => page.getByTestId('search-input').fill('le') };
const feedRows = ['fil-post-', 'fil-event-', 'fil-wallbet-'].map(ids).join();
const feed: List = { path: '/social', list: id('fil-liste'), row: feedRows, nodes: 45 };
const chat: List = {
  route: 'DirectChat',
  params: (world) => ({ friendId: friendOf(world).id, friendUsername: FRIEND }),
  list: id('chat-liste'),
  row: id('chat-rangee'),
  upwards: true,
};

export const LISTS: Record<string, List> = {
  events: EVENTS,
  search: { ...search, list: id('search-results'), row: id('search-result') },
  'my bets': { route: 'MyBets', list: id('my-bets-list'), row: `${id('my-bets-row')}, ${id('my-bets-card')}` },
  feed,
  discussions: {
    path: '/social',
    arrive: (page) => page.getByTestId('social-tab-discussions').tap(),
    list: id('discussions-liste'),
    row: ids('discussion-'),
  },
  'direct chat': chat,
  'wallet history': { route: 'WalletHistory', list: id('historique-liste'), row: ids('historique-mouvement-') },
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
