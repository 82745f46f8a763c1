import { answerOf, sanitizeServerMessage } from '#/core/api/apiErrors';
import { fieldsOf } from '#/core/api/servedRows';
import { formatNombre } from '#/core/format/amounts';
import { longueurMaxMessage, type MessageChannel } from '#/core/messages/lengthLimits';
import { toast } from '#/core/toast';
import { statusOf } from '#/core/write/failures';
import { codeErreurApi } from '#/features/betting/rules/apiRefusal';
import { i18n } from '#/i18n/i18n';

/** The longest message that would have passed; null when the length wasn't the trouble. */
export function limiteDuRefus(failure: unknown, channel: MessageChannel): number | null {
  const own = fieldsOf(failure);
  const body = fieldsOf(fieldsOf(own.response).data);
  if ((codeErreurApi(failure) ?? body.code) !== 'message_too_long') return null;
  const max = body.max ?? own.max;
  return typeof max === 'number' && Number.isInteger(max) && max > 0 ? max : longueurMaxMessage(channel);
}

export const refuserLongueur = (max: number) =>
  toast.error(i18n.t('chat.composer.tropLongServeur', { max: formatNombre(max) }));

/** The other member takes no message from this one. */
export const isNotAllowed = (failure: unknown) =>
  answerOf(failure)?.status === 403 && answerOf(failure)?.data?.error === 'dm_not_allowed';

export const serverMessageOf = (failure: unknown) => sanitizeServerMessage(answerOf(failure)?.data?.message);

/** With the server's own reason. Any other is in the words of a program. */
export function withReason(key: 'chat.voiceFailed' | 'chat.transcriptionFailed', failure: unknown) {
  const detail = serverMessageOf(failure);
  return detail ? i18n.t(key, { detail }) : i18n.t('common.notDone');
}

/** A server may refuse a field that it doesn't know, or a value that is too large for it: the rest is worth asking. */
export const asksTooMuch = (failure: unknown) => [400, 422].includes(statusOf(failure) ?? 0);
