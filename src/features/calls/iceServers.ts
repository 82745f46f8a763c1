import { apiClient } from '#/core/api/apiClient';
import { fieldsOf, listOf, numberOf } from '#/core/api/servedRows';
import { STUN_SERVERS } from '#/core/environment';
import { auFinDeSession } from '#/core/session/purge';
import type { IceServer } from '#/platform/peer';

const TIMEOUT_MS = 4000;

export const FALLBACK_ICE_SERVERS: readonly IceServer[] = STUN_SERVERS.map((urls) => ({ urls }));

let cached: { iceServers: IceServer[]; expiresAt: number } | null = null;

export function resetIceConfigCache() {
  cached = null;
}

// A relay's credentials are the member's.
auFinDeSession(resetIceConfigCache);

/** Never fails: both members are waiting. */
export async function getIceServers(now = Date.now()): Promise<readonly IceServer[]> {
  if (cached && cached.expiresAt > now) return cached.iceServers;
  const answer = await apiClient.get('/calls/ice-config', { timeout: TIMEOUT_MS }).catch(() => null);
  const { iceServers: served, ttl } = fieldsOf(answer?.data);
  const iceServers = listOf(served) as IceServer[];
  if (iceServers.length === 0) return FALLBACK_ICE_SERVERS;
  cached = { iceServers, expiresAt: now + Math.max(0, numberOf(ttl) ?? 0) * 1000 };
  return iceServers;
}
