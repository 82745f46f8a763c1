import { codeErreurAuth, refusalBody } from '#/core/api/apiErrors';
import { fieldsOf, textOf } from '#/core/api/servedRows';
import { statutErreurAuth } from '#/features/auth/authErrors';

export type RaisonEchecProfil =
  | 'horsLigne'
  | 'tropDEnvois'
  | 'imageLourde'
  | 'pseudoPris'
  | 'pseudoReserve'
  | 'pseudoDelai'
  | 'pseudoForme'
  | 'imageFormat'
  | 'autre';

export type RaisonEchecEmail =
  | 'envoiIndisponible'
  | 'codeInvalide'
  | 'codeExpire'
  | 'tropDEssais'
  | 'adresseUtilisee'
  | 'memeAdresse'
  | 'adresseInvalide'
  | 'autre';

type Refusal = [status: number | undefined, code: string | null, message: string | null];

export function messageServi(failure: unknown): string | null {
  const { message } = fieldsOf(refusalBody(failure));
  if (Array.isArray(message)) return message.filter((part) => typeof part === 'string').join(' ');
  return textOf(message) ?? null;
}

/** What the two rules below read of a failure. */
export const refusalOf = (failure: unknown): Refusal => [
  statutErreurAuth(failure),
  codeErreurAuth(failure),
  messageServi(failure),
];

// These refusals have no code: the server's French words tell them apart, the first that match.
const PROFILE_WORDS = [
  [/30 jours/, 'pseudoDelai'],
  [/nom d.utilisateur/i, 'pseudoForme'],
  [/dépasser/i, 'imageLourde'],
  [/format/i, 'imageFormat'],
] as const;

const EMAIL_WORDS = [
  [/actuelle/i, 'memeAdresse'],
  [/invalide/i, 'adresseInvalide'],
] as const;

const byWords = <Reason>(rules: readonly (readonly [RegExp, Reason])[], status: Refusal[0], message: Refusal[2]) =>
  (status === 400 && rules.find(([words]) => words.test(message ?? ''))?.[1]) || 'autre';

export function raisonEchecProfil(...[status, code, message]: Refusal): RaisonEchecProfil {
  if (status === undefined) return 'horsLigne';
  if (status === 429) return 'tropDEnvois';
  if (status === 413) return 'imageLourde';
  if (status === 409) return code === 'username_reserved' ? 'pseudoReserve' : 'pseudoPris';
  return byWords(PROFILE_WORDS, status, message);
}

export function raisonEchecEmail(...[status, code, message]: Refusal): RaisonEchecEmail {
  if (code === 'email_delivery_unavailable') return 'envoiIndisponible';
  if (code === 'email_otp_invalid' || (status === 401 && /\bcode/i.test(message ?? ''))) return 'codeInvalide';
  if (code === 'email_otp_expired' || status === 410) return 'codeExpire';
  if (code === 'email_otp_too_many_attempts' || status === 429) return 'tropDEssais';
  if (status === 409) return 'adresseUtilisee';
  return byWords(EMAIL_WORDS, status, message);
}
