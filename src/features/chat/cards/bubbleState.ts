import { prendDesParis } from '#/features/events/model/bettingWindow';

/** What a card in a chat shows of its event and, between two members, of its challenge. */
export type BubbleState =
  | { kind: 'OPEN' | 'CLOSED' | 'LEGACY_DM' }
  | { kind: 'RESOLVED'; winningIssue?: string | null }
  | { kind: 'PENDING_OUTGOING' | 'PENDING_INCOMING' | 'MATCHED' | 'DECLINED' | 'EXPIRED'; challengeId: string }
  | { kind: 'RESOLVED_DM'; challengeId: string; winningIssue?: string | null };

interface Known {
  context: 'dm' | 'group';
  event?: { status?: string; winningIssue?: string | null } | null;
  challenge?: { id: string; fromUserId: string; status: string } | null;
  currentUserId?: string | null;
}

/** No clock takes part: a challenge is pending for as long as the server says so. */
export function computeBubbleState({ context, event, challenge, currentUserId }: Known): BubbleState {
  const resolved = event?.status === 'RESOLVED' && { winningIssue: event.winningIssue };
  if (context !== 'dm') {
    if (resolved) return { kind: 'RESOLVED', ...resolved };
    return { kind: event && prendDesParis(event) ? 'OPEN' : 'CLOSED' };
  }
  if (!challenge) return { kind: 'LEGACY_DM' };
  const { id: challengeId, status, fromUserId } = challenge;
  switch (status) {
    case 'PENDING':
      return { kind: fromUserId === currentUserId ? 'PENDING_OUTGOING' : 'PENDING_INCOMING', challengeId };
    case 'ACCEPTED':
      return resolved ? { kind: 'RESOLVED_DM', challengeId, ...resolved } : { kind: 'MATCHED', challengeId };
    case 'DECLINED':
    case 'EXPIRED':
      return { kind: status, challengeId };
    default:
      return { kind: 'LEGACY_DM' };
  }
}

export const useBubbleState = (known: Known) => computeBubbleState(known);
