// Amounts are in hundredths of a ZUV, times are ISO 8601 texts.

export interface PrivacySettings {
  betsVisibility: 'PUBLIC' | 'FRIENDS' | 'PRIVATE';
  dmPolicy: 'EVERYONE' | 'FRIENDS' | 'NOBODY';
}

export interface ConfirmationCodeAnswer {
  expiresInSec: number;
  resendCooldownSec: number;
}

/** One signed-in device. */
export interface ActiveSession {
  familyId: string;
  deviceLabel?: string | null;
  deviceName?: string | null;
  /** Its user-agent text. */
  deviceInfo?: string | null;
  isCurrent: boolean;
  lastActiveAt: string;
}

/** A missing list is an empty one. */
export interface DeletionBlockers {
  bets?: { id: string; eventTitle: string; amount: number; matchedAmount?: number }[];
  klashs?: { id: string; eventTitle: string; remaining: number }[];
  proposals?: { id: string; amount: number; expiresAt: string }[];
  payments?: { id: string; kind: 'PURCHASE' | 'DEPOSIT' | 'WITHDRAWAL'; amount: number; reference?: string }[];
}

export interface DeletionEligibility {
  eligible: boolean;
  blockers?: DeletionBlockers;
  /** "code", "password" and "idToken" are known; others are ignored. */
  acceptedProofs?: string[];
  balanceForfeited?: number;
  willBeRefunded?: { bets?: unknown[]; klashs?: unknown[] };
}

export type DeletionReason = 'not_using' | 'notifications' | 'gambling' | 'bet_issue' | 'other';

/** One proof, and a reason if the member chose one. */
export interface DeletionRequest {
  code?: string;
  password?: string;
  idToken?: string;
  reason?: DeletionReason | null;
}

/** Read and written whole: no screen reads a field of it. */
export type MatchingPreferences = Record<string, unknown>;

/** The changed fields alone. Null removes a picture. */
export interface ProfileChange {
  username?: string;
  bio?: string;
  avatarUrl?: string | null;
  coverUrl?: string | null;
}
