import { isViewingConversation, isViewingGroup } from '#/core/notifications/activeChat';
import { TYPE_NOTIFICATION_DE_TEST } from '#/core/notifications/pushRegistration';
import { notificationDejaMontree } from '#/features/betting/placementWindow';
import type { PushMessage } from '#/platform/notifications';
import type { NotificationData } from './pendingNotification';

export const typeNormalise = (type: unknown) => String(type ?? '').toUpperCase();

/** A text that says something, trimmed. */
export const texte = (value: unknown) => (typeof value === 'string' && value.trim()) || null;

/** What a notification is about; null when it says nothing about that. */
export const parseNotificationData = ({ data }: PushMessage): NotificationData | null => (data.type ? data : null);

export const estNotificationDeTest = ({ type }: NotificationData) => typeNormalise(type) === TYPE_NOTIFICATION_DE_TEST;

/** The member has it before their eyes: the chat that they read, the bet that they have just placed. */
export function notificationTue({ type, conversationId, groupId, eventId }: NotificationData) {
  const name = typeNormalise(type);
  if ((name === 'DIRECT_MESSAGE' || name === 'NEW_MESSAGE') && isViewingConversation(conversationId)) return true;
  // An open league chat tells of a bet by its own line and toast.
  if ((name === 'GROUP_MESSAGE' || name === 'GROUP_BET_PLACED') && isViewingGroup(groupId)) return true;
  return notificationDejaMontree(name, eventId);
}

export function niveauAtteint({ level, newLevel }: NotificationData) {
  const served = level ?? newLevel;
  const reached = typeof served === 'string' ? Number(served) : served;
  return typeof reached === 'number' && Number.isInteger(reached) && reached >= 1 ? reached : null;
}
