import { getErrorMessage } from '#/core/api/apiErrors';
import { erreurAuth } from './authErrors';
import type { AuthUser, OpenedSession, TwoFactorNeeded } from './session';

type Body = Record<string, unknown>;

const isRecord = (value: unknown): value is Body =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The record of an answer, bare or in an envelope. */
export function deballer(body: unknown): Body {
  const record = isRecord(body) ? body : {};
  return isRecord(record.data) ? record.data : record;
}

export function defiDeLaReponse(body: Body): TwoFactorNeeded | null {
  if (!body.requiresTwoFactor) return null;
  const { challengeToken, challengeExpiresInSec } = body;
  return {
    requiresTwoFactor: true,
    ...(typeof challengeToken === 'string' && { challengeToken }),
    ...(typeof challengeExpiresInSec === 'number' && { challengeExpiresInSec }),
  };
}

/** Reads an opened session. An answer that opens none is a failure, never a silent success. */
export function sessionDeLaReponse(body: Body): OpenedSession {
  const accessToken = body.accessToken || body.access_token || body.token;
  const refreshToken = body.refreshToken || body.refresh_token || body.refresh;
  if (typeof accessToken !== 'string') throw erreurAuth(null, getErrorMessage(null));
  // The server did answer: the member shouldn't go looking for a broken connection.
  if (!isRecord(body.user)) throw erreurAuth({ status: 200 }, getErrorMessage(null));
  return {
    accessToken,
    ...(typeof refreshToken === 'string' && { refreshToken }),
    user: body.user as unknown as AuthUser,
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
