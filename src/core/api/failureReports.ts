import { devLog } from '#/core/devLog';
import { connectivityManager } from '#/core/network/connectivityManager';
import { toast } from '#/core/toast';
import { monitoring } from '#/platform/monitoring';
import { parseApiError } from './apiErrors';
import { type FailedRequest, isOfCurrentSession } from './requestMarks';

interface FailureFacts {
  method: string;
  /** The path as the caller gave it. */
  endpoint: string;
  status: number | 'network_error';
}

export function factsOf({ config, response }: FailedRequest): FailureFacts {
  return {
    method: config.method?.toUpperCase() ?? 'UNKNOWN',
    endpoint: config.url ?? 'unknown',
    status: response?.status ?? 'network_error',
  };
}

export function measureFailure({ method, endpoint, status }: FailureFacts, startTime?: number, willRefresh = false) {
  if (status === 'network_error') devLog(`[API] Network error on ${method} ${endpoint}`);
  else if (status === 404) devLog(`[API] 404 on ${method} ${endpoint}`);
  else if (willRefresh) devLog(`[API] 401 on ${method} ${endpoint} — refresh puis rejeu`);
  else {
    const attributes = { endpoint, method, status: String(status) };
    monitoring.count('api.error', 1, { unit: 'request', attributes });
  }
  if (startTime) {
    const attributes = { endpoint, method };
    monitoring.distribution('api.response_time', Date.now() - startTime, { unit: 'millisecond', attributes });
  }
}

/** Tells the member of a server that fails or can't be reached. What a press came to is told by whoever sent it. */
export function warnMember(failure: FailedRequest) {
  const { config, response } = failure;
  if (config.headers.get('X-Silent-Error') || response?.status === 401 || !isOfCurrentSession(config)) return;
  // Maintenance has a page of its own.
  if ((response?.data as { code?: unknown } | null | undefined)?.code === 'maintenance') return;
  const error = parseApiError(failure);
  if (error.type === 'network' || error.type === 'timeout') connectivityManager.markDown();
  if (error.type === 'server' && config.method === 'get') toast.apiError(error);
}

export function captureServerFailure(failure: FailedRequest, { method, endpoint, status }: FailureFacts) {
  if (typeof status !== 'number' || status < 500) return;
  const responseMessage = failure.response?.data?.message || failure.message || 'Unknown error';
  monitoring.captureException(failure, {
    tags: { api_status: status, api_method: method, api_url: endpoint },
    extra: { responseMessage },
  });
}
