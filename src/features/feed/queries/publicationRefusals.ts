import { isAxiosError } from 'axios';
import type { TFunction } from 'i18next';
import { answerOf, getErrorStatus, parseApiError } from '#/core/api/apiErrors';
import { fieldsOf, textOf } from '#/core/api/servedRows';
import { codeErreurApi } from '#/features/betting/rules/apiRefusal';
import type { FeedEvent } from '#/features/feed/post';

/** The member's one prediction post on an event. It has no id when it can't be opened. */
export interface PronosticExistant {
  postId: string | null;
}

export function pronosticDuRefus(error: unknown): PronosticExistant | null {
  if (codeErreurApi(error) !== 'pronostic_already_exists') return null;
  const { existingPostId, existingPostHidden } = fieldsOf(answerOf(error)?.data);
  return { postId: existingPostHidden === true ? null : (textOf(existingPostId) ?? null) };
}

export function pronosticDeLEvenement(event: FeedEvent | null | undefined): PronosticExistant | null {
  if (!event?.myPronosticPostId) return null;
  return { postId: event.myPronosticHidden ? null : event.myPronosticPostId };
}

export type ConflictText = 'feed.pronosticAlreadyPublished' | 'feed.betAlreadyShared';
export type FailureText = 'feed.cannotPublish' | 'feed.cannotShare' | 'feed.repostError';

export function messageDEchecDePublication(error: unknown, conflict: ConflictText, failure: FailureText, t: TFunction) {
  if (!isAxiosError(error)) return t(failure);
  return getErrorStatus(error) === 409 ? t(conflict) : parseApiError(error).message || t(failure);
}
