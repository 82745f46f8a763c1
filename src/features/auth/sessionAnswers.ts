import { getErrorMessage } from '#/core/api/apiErrors';
import { fieldsOf, isRow, type Row, withTexts } from '#/core/api/servedRows';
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

const MEMBER_TEXTS = ['username', 'email', 'avatarUrl', 'avatarBlurhash', 'coverUrl', 'bio', 'currency'];

/** Nothing without an id. The record is stored: a broken field in it would crash the profile at every start. */
export const readMember = (served: unknown): AuthUser | undefined =>
  isRow(served) && typeof served.id === 'string' ? (withTexts(served, MEMBER_TEXTS) as unknown as AuthUser) : undefined;

/** Reads an opened session. An answer that opens none is a failure, never a silent success. */
export function sessionDeLaReponse(body: Row): OpenedSession {
  const accessToken = body.accessToken || body.access_token || body.token;
  const refreshToken = body.refreshToken || body.refresh_token || body.refresh;
  if (typeof accessToken !== 'string') throw erreurAuth(null, getErrorMessage(null));
  return {
    accessToken,
    ...(typeof refreshToken === 'string' && { refreshToken }),
    user: readMember(body.user),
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
