import { getErrorMessage } from '#/core/api/apiErrors';
import { fieldsOf, isRow, type Row } from '#/core/api/servedRows';
import { erreurAuth } from './authErrors';
import type { AuthUser, OpenedSession, TwoFactorNeeded } from './session';

/** The record of an answer, bare or in an envelope. */
export function deballer(body: unknown): Row {
  const record = fieldsOf(body);
  return isRow(record.data) ? record.data : record;
}

export function defiDeLaReponse(body: Row): TwoFactorNeeded | null {
  if (!body.requiresTwoFactor) return null;
  const { challengeToken, challengeExpiresInSec } = body;
  return {
    requiresTwoFactor: true,
    ...(typeof challengeToken === 'string' && { challengeToken }),
    ...(typeof challengeExpiresInSec === 'number' && { challengeExpiresInSec }),
  };
}

export const isMember = (served: unknown): served is AuthUser => isRow(served) && typeof served.id === 'string';

/** Reads an opened session. An answer that opens none is a failure, never a silent success. */
export function sessionDeLaReponse(body: Row): OpenedSession {
  const accessToken = body.accessToken || body.access_token || body.token;
  const refreshToken = body.refreshToken || body.refresh_token || body.refresh;
  if (typeof accessToken !== 'string') throw erreurAuth(null, getErrorMessage(null));
  // The server did answer: the member shouldn't go looking for a broken connection.
  if (!isMember(body.user)) throw erreurAuth({ status: 200 }, getErrorMessage(null));
  return {
    accessToken,
    ...(typeof refreshToken === 'string' && { refreshToken }),
    user: body.user,
  };
}

const PARTS = ['givenName', 'familyName', 'middleName', 'namePrefix', 'nameSuffix', 'nickname'] as const;
export type AppleName = Partial<Record<(typeof PARTS)[number], string | null>>;

/** The name that Apple gives once, cut to what the server takes. */
export function nomApplePourApi(name: AppleName | null | undefined): AppleName | undefined {
  const kept = PARTS.flatMap((part) => (name?.[part] ? [[part, name[part].slice(0, 64)]] : []));
  return kept.length ? Object.fromEntries(kept) : undefined;
}

export function imageDuQr(answer: { qrCode?: unknown } | null | undefined): string | null {
  return typeof answer?.qrCode === 'string' && answer.qrCode ? answer.qrCode : null;
}
