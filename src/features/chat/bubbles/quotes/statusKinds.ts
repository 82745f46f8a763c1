import type { TFunction } from 'i18next';
import type { Status, StatusSnapshot, StatusType } from '#/features/status/status';
import { texteDeLaCitation } from '#/features/status/statusPreviews';
import { withoutDirectionOverrides } from '#/ui/links/linkSegments';

const OTHER = ['help-circle-outline', 'chat.statusMediaGeneric'] as const;

/** The icon of each kind of status, and what is said of one without a text. */
const KINDS = {
  TEXT: ['document-text', 'chat.statusMediaGeneric'],
  IMAGE: ['image', 'chat.statusMediaPhoto'],
  AUDIO: ['mic', 'chat.statusMediaAudio'],
  SONIC_STICKER: ['musical-notes', 'chat.statusMediaSonic'],
  POLL: ['stats-chart', 'chat.statusMediaPoll'],
  BET_SHARE: ['cash-outline', 'chat.statusMediaBet'],
  CHALLENGE_SHARE: ['flash-outline', 'chat.statusMediaChallenge'],
  POST_SHARE: ['chatbubble-ellipses-outline', 'chat.statusMediaPost'],
  EVENT_SHARE: ['calendar-outline', 'chat.statusMediaEvent'],
  STATUS_RESHARE: ['repeat-outline', 'chat.statusMediaReshare'],
  WALLBET_SHARE: ['sword', 'chat.statusMediaKlash'],
  FLEX: OTHER,
} as const satisfies Record<StatusType, unknown>;

const kindOf = (type: string) => (Object.hasOwn(KINDS, type) ? KINDS[type as StatusType] : OTHER);

export const typeIcon = (type: string) => kindOf(type)[0];
const typePlaceholderKey = (type: string) => kindOf(type)[1];

/** What is said of an answered status. `isOwn` is the answer. */
export const statusWords = (snapshot: StatusSnapshot, cached: Status | null, isOwn: boolean, t: TFunction) => ({
  heading: t(isOwn ? 'chat.statusReplySon' : 'chat.statusReplyTon'),
  text: withoutDirectionOverrides(texteDeLaCitation(snapshot, cached) ?? t(typePlaceholderKey(snapshot.type))),
});
