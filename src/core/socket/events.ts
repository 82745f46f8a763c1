import type { Row } from '#/core/api/servedRows';
import type { BetMatched, BetPlaced, LotFormed } from '#/core/live/bets';
import type { EventResolved, EventStatusChanged, OddsUpdate } from '#/core/live/events';
import type { GroupRead } from '#/core/live/groups';
import type { BalanceUpdate, XpGained } from '#/core/live/member';

/** Names of the pushed events that more than one module listens to. */
export const WsEvent = {
  EVENT_ODDS_UPDATE: 'event:odds_update',
  BET_PLACED: 'bet:placed',
  BET_LOT_FORMED: 'bet:lot_formed',
} as const satisfies Record<string, keyof PushedEvents>;

interface OfEvent {
  eventId: string;
}

interface PooledBet {
  betId: string;
  eventTitle?: unknown;
}

interface OfStatus {
  statusId: string;
  authorId: string;
}

/**
 * What the server pushes to `useSocketEvent`, by name, with what comes along. Chats, calls and conversions listen to
 * the socket themselves. It is a promise of the server's: a handler that reads deeper checks what it reads.
 */
export interface PushedEvents {
  'bet:lot_formed': LotFormed;
  'bet:matched': BetMatched;
  'bet:placed': BetPlaced;
  'bet:pool_phase_accepted': PooledBet;
  'bet:pool_phase_refunded': PooledBet;
  'bet:status_changed': { betId: string };
  'dm:conversation_updated': { conversationId: string; hidden?: unknown };
  'event:betting_locked': OfEvent;
  'event:new': OfEvent;
  'event:odds_update': OddsUpdate;
  'event:pool_phase_completed': OfEvent;
  'event:pool_phase_imminent': OfEvent;
  'event:pool_phase_started': OfEvent;
  'event:resolved': EventResolved;
  'event:status_changed': EventStatusChanged;
  'event_chat:online_count': { count: number };
  'feed:comment': { postId: string };
  'feed:new_post': { id: string; authorUsername?: string };
  'feed:reaction': { postId: string };
  'group:bet_placed': Row;
  'group:bet_resolved': Row;
  'group:event_resolved': Row;
  'group:member_joined': { groupId: string };
  'group:member_left': { groupId: string; userId: string };
  'group:message': { groupId?: string };
  'group:read': GroupRead;
  'notification:count': { count?: number };
  'notification:new': { type?: string };
  'status:deleted': OfStatus;
  'status:new': OfStatus;
  'status:poll_vote': OfStatus;
  'status:reaction': OfStatus;
  'status:viewed': OfStatus;
  'wallet:balance_update': BalanceUpdate;
  'xp:gained': XpGained;
}
