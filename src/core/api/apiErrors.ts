import { isAxiosError } from 'axios';

export interface ApiError {
  type: 'unknown' | 'timeout' | 'network' | 'auth' | 'not_found' | 'validation' | 'rate_limit' | 'server';
  /** French text to show. */
  message: string;
  /** Absent when the server did not answer. */
  statusCode?: number;
  /** The same request may succeed later. */
  retryable: boolean;
}

interface Refusal {
  status: number;
  data?: { message?: unknown; error?: unknown; code?: unknown } | null;
}

/** The server's answer to a failed request, when there was one. */
export const answerOf = (failure: unknown) =>
  isAxiosError(failure) ? (failure.response as Refusal | undefined) : undefined;

/** Texts that would show a member the inside of the server. */
const TECHNICAL = [
  /\bat\s+\w+\s*\(/i,
  /\w\.(js|ts|tsx|java|kt):\d/i,
  /\b\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\b/,
  /\b(postgres|mongo|redis|mysql|sqlite|prisma)/i,
  /\b(ECONN|ENOTFOUND|ETIMEDOUT)/i,
  /\b(SELECT|INSERT|UPDATE|DELETE)\s[\s\S]+\bFROM\b/i,
  /\/(home|usr|var)\/|[A-Z]:\\\\/,
];
const LONGEST_MESSAGE = 200;

/** The server's own message when it can be shown to a member. */
export function sanitizeServerMessage(value: unknown): string | null {
  const text = Array.isArray(value)
    ? [...new Set(value.filter((entry) => typeof entry === 'string'))].join('. ')
    : value;
  if (typeof text !== 'string' || !text || text.length > LONGEST_MESSAGE) return null;
  return TECHNICAL.some((pattern) => pattern.test(text)) ? null : text;
}

export const coerceServerMessage = sanitizeServerMessage;

const serverText = (failure: unknown) => sanitizeServerMessage(answerOf(failure)?.data?.message);

const UNEXPECTED = 'Une erreur inattendue est survenue.';

const BY_STATUS: Record<number, [ApiError['type'], string]> = {
  401: ['auth', 'Session expirée. Reconnecte-toi.'],
  403: ['auth', "Tu n'as pas les droits pour cette action."],
  404: ['not_found', 'Élément introuvable.'],
  409: ['validation', 'Conflit — cette action a déjà été effectuée.'],
  422: ['validation', 'Données invalides. Vérifie les champs.'],
};

export function parseApiError(failure: unknown): ApiError {
  if (!isAxiosError(failure)) return { type: 'unknown', message: UNEXPECTED, retryable: false };
  const statusCode = failure.response?.status;
  if (!statusCode) {
    return failure.code === 'ECONNABORTED'
      ? { type: 'timeout', message: 'La requête a expiré. Vérifie ta connexion.', retryable: true }
      : {
          type: 'network',
          message: 'Impossible de contacter le serveur. Vérifie ta connexion internet.',
          retryable: true,
        };
  }
  if (statusCode === 429) {
    const message = 'Trop de requêtes. Patiente quelques secondes.';
    return { type: 'rate_limit', message, statusCode, retryable: true };
  }
  const isServer = statusCode >= 500;
  const [type, message] = isServer
    ? (['server', 'Erreur serveur. Réessaie dans un instant.'] as const)
    : (BY_STATUS[statusCode] ?? (['unknown', UNEXPECTED] as const));
  return { type, message: serverText(failure) ?? message, statusCode, retryable: isServer };
}

/** The text that most requests put into the error they throw. */
export function getErrorMessage(failure: unknown): string {
  const text = serverText(failure);
  if (text) return text;
  if (isAxiosError(failure)) {
    const status = failure.response?.status;
    if (status === 401) return 'Email ou mot de passe incorrect';
    if (status === 422) return 'Données invalides';
    if (failure.code === 'ECONNABORTED') return 'La requête a expiré. Vérifie ta connexion.';
    if (!status) return 'Impossible de contacter le serveur. Vérifie ta connexion.';
  }
  return "Une erreur inattendue s'est produite";
}

const nonEmptyText = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** What requests throw when their callers need the status or the server's own code of a refusal. */
export class ApiRequestError extends Error {
  override name = 'ApiRequestError';
  status?: number;
  /** The server's code, never one of the connection such as "ERR_NETWORK". */
  code?: string;

  constructor(message: string, { status, code, cause }: { status?: number; code?: string; cause?: unknown } = {}) {
    super(message, { cause });
    this.status = status;
    this.code = code;
  }
}

export function toApiError(failure: unknown): ApiRequestError {
  if (failure instanceof ApiRequestError) return failure;
  const body = answerOf(failure)?.data;
  return new ApiRequestError(getErrorMessage(failure), {
    status: getErrorStatus(failure),
    code: nonEmptyText(body?.error) ?? nonEmptyText(body?.code),
    cause: failure,
  });
}

export function getErrorStatus(failure: unknown): number | undefined {
  if (isAxiosError(failure)) return failure.response?.status;
  const status = (failure as { status?: unknown } | null | undefined)?.status;
  return typeof status === 'number' ? status : undefined;
}
