import { useQuery } from '@tanstack/react-query';
import { apiClient } from '#/core/api/apiClient';
import { toApiError } from '#/core/api/apiErrors';
import { queryKeys } from '#/core/cache/queryKeys';
import { API_BASE_URL } from '#/core/environment';
import { HEURE } from '#/core/format/dates';
import { appInfo } from '#/platform/appInfo';
import { lienApkAutorise } from './packageLink';

export const VERSION_INSTALLEE = appInfo.version === 'unknown' ? null : appInfo.version;

/** Outside any version of the API: an app that is too old must still hear so. */
const RACINE_API = API_BASE_URL.replace(/\/v\d+\/?$/, '');

export interface VersionPubliee {
  derniere: string;
  /** The lowest version that may still run. */
  minimale: string;
  urlAndroid: string | null;
  notes: string[];
}

interface Served {
  latestVersion?: unknown;
  minVersion?: unknown;
  updateUrl?: { android?: unknown } | null;
  releaseNotes?: unknown;
}

export function lireVersionPubliee(body: unknown): VersionPubliee | null {
  const { latestVersion, minVersion, updateUrl, releaseNotes } = (body as { mobile?: Served } | null)?.mobile ?? {};
  if (typeof latestVersion !== 'string' || typeof minVersion !== 'string') return null;
  const link = updateUrl?.android;
  return {
    derniere: latestVersion,
    minimale: minVersion,
    urlAndroid: typeof link === 'string' && lienApkAutorise(link) ? link : null,
    notes: Array.isArray(releaseNotes) ? releaseNotes.filter((note) => typeof note === 'string' && note.trim()) : [],
  };
}

async function getVersionPubliee(installed: string | null): Promise<VersionPubliee> {
  try {
    const headers = installed ? { 'x-app-version': installed } : {};
    const published = lireVersionPubliee((await apiClient.get('/app/version', { baseURL: RACINE_API, headers })).data);
    if (!published) throw new Error('The answer names no version.');
    return published;
  } catch (failure) {
    throw toApiError(failure);
  }
}

export function useVersionPubliee() {
  const actif = VERSION_INSTALLEE !== null;
  const { data, dataUpdatedAt, error } = useQuery({
    queryKey: queryKeys.app.version,
    queryFn: () => getVersionPubliee(VERSION_INSTALLEE),
    enabled: actif,
    staleTime: HEURE,
    refetchOnWindowFocus: true,
  });
  return { data, dataUpdatedAt, error, actif };
}

const numbersOf = (version: string) =>
  (version.split('-')[0] ?? '').split('.').map((piece) => Number.parseInt(piece, 10) || 0);

/** Negative when `a` is below `b`. What follows a hyphen doesn't count. */
export function comparerVersions(a: string, b: string): number {
  const [ours, theirs] = [numbersOf(a), numbersOf(b)];
  for (let index = 0; index < Math.max(ours.length, theirs.length); index += 1) {
    const difference = (ours[index] ?? 0) - (theirs[index] ?? 0);
    if (difference) return difference;
  }
  return 0;
}

/** Without a link nothing is asked for: the member would be locked out with no way on. */
export function etatMiseAJour(installed: string | null, published: VersionPubliee | null | undefined) {
  if (!installed || !published?.urlAndroid) return 'aucune';
  if (comparerVersions(installed, published.minimale) < 0) return 'obligatoire';
  return comparerVersions(installed, published.derniere) < 0 ? 'proposee' : 'aucune';
}
