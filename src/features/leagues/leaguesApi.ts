import { apiClient } from '#/core/api/apiClient';
import { answerOf, getErrorMessage, toApiError } from '#/core/api/apiErrors';
import { path } from '#/core/api/path';
import { fieldsOf, numberOf, rowsOf, textOf } from '#/core/api/servedRows';
import { SILENTLY } from '#/core/api/silently';
import type { Message } from '#/features/chat/messages/message';
import { readMessage } from '#/features/chat/messages/readMessage';
import { type Group, readGroups, unwrapped } from './group';
import type { GroupInvitation } from './invitations';
import { readGroupMessagePage } from './messagePage';

/** Keeps the policy that refused, which `refusDeReglageLigue` puts into words. */
function versErreurDeLigue(failure: unknown) {
  const { invitePolicy, eventCreationPolicy } = fieldsOf(answerOf(failure)?.data);
  const politique = textOf(invitePolicy) ?? textOf(eventCreationPolicy);
  return Object.assign(toApiError(failure), politique === undefined ? null : { politique });
}

/** Fails with the words to show. */
async function bodyOf(request: Promise<{ data: unknown }>) {
  try {
    return (await request).data;
  } catch (failure) {
    throw new Error(getErrorMessage(failure));
  }
}

export const getMyGroups = async (): Promise<Group[]> => readGroups(await bodyOf(apiClient.get('/groups/my')));

export const getGroupInvitations = async () =>
  rowsOf(await bodyOf(apiClient.get('/groups/invitations/my-pending'))).filter(
    (row): row is typeof row & GroupInvitation => typeof row.id === 'string',
  );

export const getGroupMessages = async (id: string, limit = 30, cursor?: string) =>
  readGroupMessagePage(await bodyOf(apiClient.get(path`/groups/${id}/messages`, { params: { limit, cursor } })));

export async function markGroupRead(id: string, messageId: string) {
  const { data } = await apiClient.post(path`/groups/${id}/messages/read`, { messageId });
  const { unreadCount, lastReadAt } = unwrapped(data);
  return { unreadCount: numberOf(unreadCount) ?? 0, lastReadAt: textOf(lastReadAt) ?? null };
}

export const toggleGroupMute = async (id: string) => ({
  muted: unwrapped(await bodyOf(apiClient.post(path`/groups/${id}/mute`))).muted === true,
});

export const leaveGroup = async (id: string) => void (await bodyOf(apiClient.post(path`/groups/${id}/leave`)));

type SendOptions = Pick<Message, 'type' | 'eventId' | 'wallBetId' | 'replyToId' | 'sonicStickerId'> & {
  challengeIssue?: string;
  challengeAmount?: number | null;
  silent?: boolean;
};

export async function sendGroupMessage(id: string, content: string, options: SendOptions = {}): Promise<Message> {
  const { type, eventId, wallBetId, replyToId, sonicStickerId, challengeIssue, challengeAmount } = options;
  const fields = { type, eventId, wallBetId, replyToId, sonicStickerId, challengeIssue, challengeAmount };
  const given = Object.entries(fields).filter(([, value]) => value != null && value !== '');
  try {
    const body = { content, ...Object.fromEntries(given) };
    const { data } = await apiClient.post(path`/groups/${id}/messages`, body, options.silent ? SILENTLY : {});
    const message = readMessage(unwrapped(data));
    if (!message) throw new Error('The answer is no message');
    return message;
  } catch (failure) {
    throw versErreurDeLigue(failure);
  }
}
