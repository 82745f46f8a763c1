import { codeErreurApi, getErrorStatus, refusalBody, sansReponse } from '#/core/api/apiErrors';
import { isRow } from '#/core/api/servedRows';
import type { DeletionBlockers, DeletionEligibility } from '#/features/members/accountRecords';

const PROOFS = ['code', 'password', 'idToken'] as const;
export type Proof = (typeof PROOFS)[number];

export const tableau = <Item>(value: Item[] | undefined): Item[] => (Array.isArray(value) ? value : []);

const isProof = (kind: string): kind is Proof => PROOFS.some((known) => known === kind);

/** In the server's order. Without its word Google is never offered: the account may not be linked. */
export function preuvesDisponibles(eligibility: DeletionEligibility | null | undefined, hasPassword: boolean): Proof[] {
  const accepted = tableau(eligibility?.acceptedProofs).filter(isProof);
  if (accepted.length > 0) return accepted;
  return hasPassword ? ['code', 'password'] : ['code'];
}

/** The one that asks least of the member. */
export const preuveParDefaut = (proofs: readonly Proof[]): Proof =>
  (['idToken', 'password'] as const).find((kind) => proofs.includes(kind)) ?? 'code';

const recordsOf = <Item>(value: Item[] | undefined): Item[] => tableau(value).filter(isRow);

export const blockerLists = (blockers: DeletionBlockers | null | undefined): Required<DeletionBlockers> => ({
  bets: recordsOf(blockers?.bets),
  klashs: recordsOf(blockers?.klashs),
  proposals: recordsOf(blockers?.proposals),
  payments: recordsOf(blockers?.payments),
});

export const blocagesDuRefus = (failure: unknown) =>
  codeErreurApi(failure) === 'account_has_open_bets' ? blockerLists(refusalBody(failure)) : null;

export function compterBlocages(blockers: DeletionBlockers | null | undefined) {
  const { bets, klashs, proposals, payments } = blockerLists(blockers);
  return {
    paris: bets.length,
    klashs: klashs.length,
    propositions: proposals.length,
    paiements: payments.length,
    total: bets.length + klashs.length + proposals.length + payments.length,
  };
}

/** Never one of the names that every object has, whatever the server sends. */
const lookUp = <Table extends object>(table: Table, key: string | null | undefined) =>
  key && Object.hasOwn(table, key) ? table[key as keyof Table] : undefined;

const PAYMENT_KEYS = {
  PURCHASE: 'transactions.buy',
  DEPOSIT: 'transactions.deposit',
  WITHDRAWAL: 'transactions.withdrawal',
} as const;

export const cleTypePaiement = (kind: string | undefined) => lookUp(PAYMENT_KEYS, kind) ?? 'transactions.unknown';

const REFUSAL_KEYS = {
  account_has_open_bets: 'settings.delete.openBetsRefused',
  account_deletion_in_progress: 'settings.delete.inProgress',
  deletion_unwind_failed: 'settings.delete.unwindFailed',
  deletion_proof_required: 'settings.delete.proofRequired',
  invalid_password: 'settings.delete.wrongPassword',
  email_otp_invalid: 'settings.delete.codeInvalid',
  email_otp_expired: 'settings.delete.codeExpiredRefused',
  email_otp_too_many_attempts: 'settings.delete.codeTooManyAttempts',
  google_account_not_linked: 'settings.delete.googleNotLinked',
  google_token_invalid: 'settings.delete.googleInvalid',
  google_account_mismatch: 'settings.delete.googleMismatch',
  google_reauth_stale: 'settings.delete.googleStale',
  google_token_replayed: 'settings.delete.googleStale',
  google_sign_in_unavailable: 'settings.delete.serviceUnavailable',
} as const;

export function cleRefusSuppression(failure: unknown) {
  const known = lookUp(REFUSAL_KEYS, codeErreurApi(failure));
  if (known) return known;
  if (getErrorStatus(failure) === 503) return 'settings.delete.serviceUnavailable';
  return sansReponse(failure) ? 'errors.network' : 'settings.delete.genericError';
}

const CODE_FAILURE_KEYS = {
  email_delivery_unavailable: 'settings.delete.codeDeliveryUnavailable',
  email_otp_rate_limited: 'settings.delete.codeRateLimited',
} as const;

export const cleEchecEnvoiCode = (failure: unknown) =>
  lookUp(CODE_FAILURE_KEYS, codeErreurApi(failure)) ?? (sansReponse(failure) ? 'errors.network' : 'errors.server');
