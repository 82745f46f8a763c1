import { useEffect, useState } from 'react';
import { instantDe, MINUTE } from '#/core/format/dates';
import { onServerClockSet, serverNow } from '#/core/serverClock';
import type { Challenge } from './challenge';

const AFTER_EXPIRY_MS = 1000;

/** Moves on just after each expiry or closing of bets, and once a minute while one lies ahead. Unseen, it rests. */
export function useExpiryClock(defis: readonly Challenge[], isSeen: boolean) {
  const [maintenant, setMaintenant] = useState(serverNow);
  // What has expired by a wrong clock may be open.
  useEffect(() => onServerClockSet(() => setMaintenant(serverNow())), []);
  const ends = defis.flatMap(({ expiresAt, event }) => [expiresAt, event?.closesAt]);
  const next = Math.min(...ends.map((iso) => instantDe(iso) ?? 0).filter((one) => one > maintenant));
  useEffect(() => {
    if (!isSeen || !Number.isFinite(next)) return;
    // Counted from the real time: a clock that has stood still catches up at once.
    const due = Math.min(next + AFTER_EXPIRY_MS, maintenant + MINUTE);
    const timer = setTimeout(() => setMaintenant(serverNow()), Math.max(0, due - serverNow()));
    return () => clearTimeout(timer);
  }, [isSeen, next, maintenant]);
  return maintenant;
}
