import type { Clock } from '../base/clock.ts';
import type { SandboxEvent } from '../base/types.ts';
import type { Market } from '../betting/market.ts';

/** Moves an event on to where it should be by now: closed to bets, its pot formed, its result known. */
export function keepTime(clock: Clock, market: Market, event: SandboxEvent) {
  const now = clock.now();
  if (event.status === 'OPEN' && now >= event.bettingClosesAt) market.startPoolPhase(event);
  if (event.status === 'POOL_PHASE' && now >= event.closesAt) market.endPoolPhase(event);
  if (event.status === 'CLOSED' && now >= event.resultAt) market.settle(event, event.destiny);
}
