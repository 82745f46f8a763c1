import { type MemberSocket, rooms } from '../base/channel.ts';
import type { World } from '../base/world.ts';
import { presenceOf, seeMember } from '../social/friendships.ts';
import { type Conversation, otherIn } from './chatTypes.ts';
import { conversationsIn } from './conversations.ts';

type Payload = Record<string, unknown>;

/** Typing, receipts, and who is there. */
export function openChatSocket(socket: MemberSocket, world: World) {
  const chats = conversationsIn(world);
  const member = world.members.find(({ id }) => id === socket.data.session.memberId);
  if (!member) return;

  const on = (event: string, act: (conversation: Conversation, payload: Payload) => void) =>
    socket.on(event, (payload: Payload | undefined) => {
      const conversation = chats.lookUp(member.id, payload?.conversationId);
      if (conversation && payload) act(conversation, payload);
    });
  on('dm:typing', (conversation, { isTyping }) => chats.type(conversation, member.id, isTyping !== false));
  on('dm:delivered', (conversation, { messageId }) => chats.deliver(conversation, member.id, messageId));
  on('dm:read', (conversation) => chats.read(conversation, member.id));

  const acquaintances = () => {
    const ids = [...member.friends, ...chats.everyOneOf(member.id).map((one) => otherIn(one, member.id))];
    return world.members.filter(({ id }) => ids.includes(id));
  };

  const tellPresence = () => {
    const presence = { userId: member.id, ...presenceOf(world, member), lastSeen: world.clock.iso() };
    for (const { id } of acquaintances()) world.channel.push(rooms.member(id), 'presence:update', presence);
  };

  const online = acquaintances().filter((other) => presenceOf(world, other).isOnline);
  socket.emit('presence:snapshot', { userIds: online.map(({ id }) => id) });
  tellPresence();
  socket.on('disconnect', () => {
    seeMember(world, member.id);
    tellPresence();
  });
}
