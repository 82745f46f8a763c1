import { fieldsOf } from '#/core/api/servedRows';
import { MEMBER_KEYS } from '#/core/session/memberKeys';
import { keyValue } from '#/platform/keyValue';

/** What the newcomer touched before there was an account: the first bet is offered on that, not on the other side. */
export interface WantedBet {
  eventId: string;
  /** The side's name: it is what they read. */
  side: string;
}

const KEY = MEMBER_KEYS.wantedBet;

export const noteWantedBet = (bet: WantedBet) => keyValue.setItem(KEY, JSON.stringify(bet)).catch(() => {});
export const forgetWantedBet = () => keyValue.removeItem(KEY).catch(() => {});

export async function readWantedBet(): Promise<WantedBet | null> {
  try {
    const { eventId, side } = fieldsOf(JSON.parse((await keyValue.getItem(KEY)) ?? 'null'));
    return typeof eventId === 'string' && typeof side === 'string' ? { eventId, side } : null;
  } catch {
    return null;
  }
}
