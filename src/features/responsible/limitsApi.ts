import { apiClient } from '#/core/api/apiClient';
import { bodyOf } from '#/core/api/bodyOf';
import { SILENTLY } from '#/core/api/silently';
import type {
  ExclusionDuration,
  GamblingLimits,
  LimitField,
  PauseDuration,
  SelfExclusionAnswer,
  SelfExclusionState,
} from './gamblingRecords';

const LIMITS = '/users/me/gambling-limits';
const EXCLUSION = '/users/me/self-exclusion';

export const getLimitesDeJeu = (): Promise<GamblingLimits> => apiClient.get(LIMITS, SILENTLY).then(bodyOf);

/** One limit at a time; null removes it. Fails with 409 while the limits are frozen. */
export const majLimitesDeJeu = (change: Partial<Record<LimitField, number | null>>): Promise<GamblingLimits> =>
  apiClient.put(LIMITS, change).then(bodyOf);

export const getEtatExclusion = (): Promise<SelfExclusionState> => apiClient.get(EXCLUSION, SILENTLY).then(bodyOf);

/** Fails with 409 while a longer one is in force, as does a self-exclusion. */
export const faireUnePause = (duration: PauseDuration): Promise<SelfExclusionState> =>
  apiClient.post('/users/me/pause', { duration }).then(bodyOf);

export const demanderAutoExclusion = (duration: ExclusionDuration): Promise<SelfExclusionAnswer> =>
  apiClient.post(EXCLUSION, { duration }).then(bodyOf);
