import { isRow, type Row, textOf, withTexts } from '#/core/api/servedRows';
import { serverNow } from '#/core/serverClock';
import type { MessageBase } from './message';

export interface ConversationParticipant {
  id: string;
  username: string;
  avatarUrl?: string;
  avatarBlurhash?: string;
  isOnline?: boolean;
  lastSeen?: string;
}

/** A chat between two members, as the signed-in one sees it. */
export interface ConversationOf<M extends MessageBase> {
  id: string;
  /** The other member alone, or both. */
  participants: ConversationParticipant[];
  lastMessage: M | null;
  unreadCount: number;
  /** Who muted it. `isMuted` says it better where both are there. */
  mutedBy?: string[];
  isMuted?: boolean;
  isHidden?: boolean;
  /** Of a hidden one: a request that was declined. */
  isRequest?: boolean;
  isPinned?: boolean;
  pinnedMessageId: string | null;
  createdAt: string;
  updatedAt: string;
}

/** How the server words a last message that is no text. */
const PREVIEWS: Record<string, string> = {
  '\u2694\uFE0F Klash partagé': 'WALLBET_SHARE',
  '🔊 Sonic Sticker': 'SONIC_STICKER',
  '🎯 Événement partagé': 'EVENT_SHARE',
  '🏆 Défi envoyé': 'CHALLENGE',
  '🎤 Message vocal': 'VOICE_MESSAGE',
};

export const typeDepuisApercuServeur = (label: string) => PREVIEWS[label.trim()] ?? 'TEXT';

const MEMBER_TEXTS = ['id', 'avatarUrl', 'avatarBlurhash', 'lastSeen'];
const MESSAGE_TEXTS = ['senderId', 'content', 'type', 'createdAt'];

function readParticipants({ friend, participants, participantA, participantB }: Row) {
  const listed = Array.isArray(participants) ? participants : [participantA, participantB];
  return (isRow(friend) ? [friend] : listed.filter(isRow)).map((member) => ({
    ...withTexts(member, MEMBER_TEXTS),
    username: textOf(member.username) ?? '',
  }));
}

const PREVIEW = 'preview-';

/** A last message of which the server gives the words alone: nobody knows which message it is. */
export const isPreview = ({ id }: MessageBase) => id.startsWith(PREVIEW);

function readLastMessage({ id, lastMessage, lastMessageSenderId }: Row, createdAt: unknown) {
  if (isRow(lastMessage)) {
    return { ...withTexts(lastMessage, MESSAGE_TEXTS), id: textOf(lastMessage.id) ?? PREVIEW + id };
  }
  if (typeof lastMessage !== 'string' || !lastMessage) return null;
  const type = typeDepuisApercuServeur(lastMessage);
  const content = type === 'TEXT' ? lastMessage : '';
  const senderId = lastMessageSenderId ?? '';
  return { id: PREVIEW + id, conversationId: id, senderId, type, content, createdAt };
}

const FLAGS = ['isMuted', 'isHidden', 'isPinned'] as const;

/** Null for what is no conversation. */
export function normalizeConversation<M extends MessageBase>(row: unknown): ConversationOf<M> | null {
  if (!isRow(row) || typeof row.id !== 'string') return null;
  const lastAt = row.lastMessageAt ?? row.updatedAt ?? new Date(serverNow()).toISOString();
  const flags = FLAGS.filter((name) => typeof row[name] === 'boolean').map((name) => [name, row[name]]);
  return {
    id: row.id,
    participants: readParticipants(row),
    lastMessage: readLastMessage(row, lastAt),
    unreadCount: typeof row.unreadCount === 'number' ? row.unreadCount : 0,
    ...(Array.isArray(row.mutedBy) && { mutedBy: row.mutedBy }),
    ...Object.fromEntries(flags),
    pinnedMessageId: typeof row.pinnedMessageId === 'string' ? row.pinnedMessageId : null,
    createdAt: row.createdAt ?? lastAt,
    updatedAt: row.updatedAt ?? lastAt,
  } as ConversationOf<M>;
}
