import type { AxiosError } from 'axios';
import { connectivityManager } from '#/core/network/connectivityManager';
import { isMoneyMutation } from './moneyMutation';

export const RETRIES = 2;

const READS = ['get', 'head'];
// The server behind a gateway is starting again. Any other server failure is an answer.
const GATEWAY_FAILURES = [502, 504];

/** Applied twice, such a request does what it does once. */
function canBeRepeated({ method = 'get', url, headers }: NonNullable<AxiosError['config']>) {
  if (headers.get('X-Idempotency-Key')) return true;
  return [...READS, 'put', 'delete'].includes(method) && !isMoneyMutation(method, url);
}

/** Whether the failed request is about to be sent again by itself. */
export function willBeRetried({ config, code, response }: AxiosError): boolean {
  const retries = config?.['axios-retry']?.retryCount ?? 0;
  if (!config || retries >= RETRIES || config.headers.get('X-No-Retry') || connectivityManager.isDown) return false;
  if (response) return GATEWAY_FAILURES.includes(response.status) && READS.includes(config.method ?? 'get');
  return code !== 'ECONNABORTED' && code !== 'ERR_CANCELED' && canBeRepeated(config);
}

export const retryDelay = (retry: number) => 250 * 2 ** retry;
