export type StatusType =
  | 'TEXT'
  | 'IMAGE'
  | 'AUDIO'
  | 'SONIC_STICKER'
  | 'BET_SHARE'
  | 'CHALLENGE_SHARE'
  | 'POST_SHARE'
  | 'EVENT_SHARE'
  | 'STATUS_RESHARE'
  | 'POLL'
  | 'WALLBET_SHARE'
  | 'FLEX';

type Text = string | null;

/** What is kept of a status after its 24 hours. */
export interface StatusSnapshot {
  type: StatusType | (string & {});
  thumbUrl?: Text;
  backgroundPreset?: number | null;
  fontPreset?: number | null;
  caption?: Text;
  /** Stands in for a missing caption. */
  title?: Text;
  wallBetId?: Text;
}

/** A status, as far as its previews read it. */
export interface Status {
  id: string;
  type: StatusType;
  /** The text of a text status, the caption of the others. */
  content?: Text;
  backgroundPreset?: number | null;
  fontPreset?: number | null;
  imageUrl?: Text;
  sonicSticker?: { thumbnailUrl?: Text } | null;
  event?: { title?: Text; imageUrl?: Text } | null;
  wallBet?: { eventTitle?: Text; eventImageUrl?: Text } | null;
  feedPost?: { content?: Text } | null;
  originalStatus?: Status | null;
}
