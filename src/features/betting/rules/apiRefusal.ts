import { instantDe } from '#/core/format/dates';

interface Failure {
  response?: { data?: { error?: unknown; message?: unknown; excludedUntil?: unknown } | null };
  code?: unknown;
  message?: unknown;
}

const read = (failure: unknown): Failure => (failure ?? {}) as Failure;
const textOf = (value: unknown) => (typeof value === 'string' && value ? value : null);

/** Codes of the connection, not of the server. */
const TRANSPORT = /^(ERR_|ECONN|ETIMEDOUT)/;

/** The server's own code of a refusal. */
export function codeErreurApi(failure: unknown): string | null {
  const { response, code } = read(failure);
  const own = textOf(code);
  return textOf(response?.data?.error) ?? (own && !TRANSPORT.test(own) ? own : null);
}

export function messageErreurApi(failure: unknown): string {
  const { response, message } = read(failure);
  const text = response?.data?.message ?? message;
  if (Array.isArray(text)) return text.filter((part) => typeof part === 'string').join('. ');
  return textOf(text) ?? '';
}

/** Until when the member is kept from betting. */
export function finDExclusionDuRefus(failure: unknown): string | null {
  const end = textOf(read(failure).response?.data?.excludedUntil);
  return instantDe(end) === null ? null : end;
}
