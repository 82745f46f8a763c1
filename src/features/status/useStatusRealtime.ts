import { useQueryClient } from '@tanstack/react-query';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import {
  onPollVote,
  onStatusDeleted,
  onStatusNew,
  onStatusReaction,
  onStatusViewed,
  type StatusPush,
} from './statusCache';

/** The count of message requests, which a reply to a status may raise, is kept by the chats' own listener. */
export function useStatusRealtime() {
  const client = useQueryClient();
  useSocketEvent('status:new', () => onStatusNew(client), { debounce: 400 });
  useSocketEvent('status:deleted', (push: { authorId: string }) => onStatusDeleted(client, push));
  useSocketEvent('status:viewed', (push: StatusPush) => onStatusViewed(client, push));
  useSocketEvent('status:reaction', (push: StatusPush) => onStatusReaction(client, push));
  useSocketEvent('status:poll_vote', (push: StatusPush) => onPollVote(client, push));
}
