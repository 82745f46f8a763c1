import { instantDe } from '#/core/format/dates';
import { serverNow } from '#/core/serverClock';

interface Klash {
  isOwn?: boolean;
  status?: string;
  /** What is left to take, in hundredths of a ZUV. */
  remaining?: number | null;
}

interface Challenge {
  status?: string;
  toUserId?: string;
  event?: { title?: string | null } | null;
  fromUser?: { id?: string | null } | null;
  expiresAt?: string | null;
}

const KLASHS_A_RELEVER = 8;

const resteAPrendre = ({ status, remaining }: Klash) => status === 'OPEN' && (remaining ?? 0) > 0;

export const filtrerKlashsARelever = <K extends Klash>(klashs: readonly K[]): K[] =>
  klashs.filter((klash) => !klash.isOwn && resteAPrendre(klash)).slice(0, KLASHS_A_RELEVER);

/** Among the member's own. */
export const trouverMonKlash = <K extends Klash>(klashs: readonly K[]): K | null => klashs.find(resteAPrendre) ?? null;

/** Challenges that wait for this member's answer. */
export function filtrerDefisRecus<C extends Challenge>(
  challenges: readonly C[],
  memberId: string | null | undefined,
  now = serverNow(),
): C[] {
  if (!memberId) return [];
  return challenges.filter(({ status, toUserId, event, fromUser, expiresAt }) => {
    const end = instantDe(expiresAt);
    return status === 'PENDING' && toUserId === memberId && event?.title && fromUser?.id && (end === null || end > now);
  });
}
