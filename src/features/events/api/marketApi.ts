import { getErrorMessage } from '#/core/api/apiErrors';
import { path } from '#/core/api/path';
import { isRow } from '#/core/api/servedRows';
import type { MarketSnapshot, MarketSnapshots } from '#/features/events/market/snapshot';
import { withOutcomeFigures } from '#/features/events/readEvent';
import { read } from './eventsApi';

/** The market's colour, and what comes of it, as the server works it out. */
export interface ServedMarketState {
  status: 'GREEN' | 'YELLOW' | 'ORANGE' | 'RED';
  majorityIssue?: string | null;
  regulatorActive?: boolean;
}

export const getEtatDuMarche = (eventId: string): Promise<ServedMarketState> =>
  read(path`/events/${eventId}/market-state`);

/** Handed on as served. */
export const getEventMarketData = (eventId: string): Promise<unknown> => read(path`/events/${eventId}/market-data`);

export async function getEventSnapshots(eventId: string, period = '24h'): Promise<MarketSnapshots> {
  const body = await read(path`/events/${eventId}/snapshots`, { period });
  // The list comes alone, or beside what the market was before.
  const snapshots = [body, body.snapshots, body.data].find(Array.isArray);
  if (!snapshots) throw new Error(getErrorMessage(null));
  return { ...(isRow(body) && body), snapshots: snapshots.filter(isRow).map(withOutcomeFigures) };
}

/** The share that odds stand for: 100 divided by them. */
function percentOf(served: unknown, odds: unknown): number {
  const percent = Number(served);
  if (Number.isFinite(percent)) return percent;
  return Number(odds) > 0 ? Math.round(1000 / Number(odds)) / 10 : 50;
}

type OddsSnapshot = MarketSnapshot & { oddsA?: unknown; oddsB?: unknown };

export async function getOddsHistory(eventId: string, limit = 50) {
  const body = await read(path`/events/${eventId}/odds-history`, { limit });
  const snapshots: OddsSnapshot[] = body?.snapshots ?? [];
  return {
    ...body,
    snapshots: snapshots.map((snapshot) => ({
      ...snapshot,
      percentA: percentOf(snapshot.percentA, snapshot.oddsA),
      percentB: percentOf(snapshot.percentB, snapshot.oddsB),
    })),
  };
}

export const getMarketDepth = (eventId: string): Promise<unknown> => read(path`/events/${eventId}/market-depth`);

interface TrendingEvents {
  /** The most wanted first. */
  data: { id: string; betCount: number }[];
}

export const getTrendingEvents = (hours = 6): Promise<TrendingEvents> => read('/events/trending', { hours });
