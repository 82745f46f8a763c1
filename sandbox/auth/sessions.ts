import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { type Channel, rooms } from '../base/channel.ts';
import { type Clock, DAY, MINUTE } from '../base/clock.ts';
import { Refusal } from '../base/refusal.ts';
import type { Member } from '../base/types.ts';

const ACCESS_LIFE = 15 * MINUTE;
const REFRESH_LIFE = 60 * DAY;
/** A refresh whose answer got lost is asked again with the token just replaced: for this long that is no theft. */
const GRACE = MINUTE;

type Tokens = { accessToken: string; refreshToken: string };
type Device = { deviceInfo?: string; lastActiveAt: number };
type Session = Device & {
  id: string;
  memberId: string;
  refresh: string;
  expiresAt: number;
  replaced?: { token: string; at: number; by: Tokens };
};

const part = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
const randomToken = () => randomBytes(24).toString('base64url');

export function createSessions(clock: Clock, channel: Channel, memberById: (id: string) => Member | undefined) {
  const key = randomBytes(32);
  const sessions = new Map<string, Session>();
  const sign = (text: string) => createHmac('sha256', key).update(text).digest('base64url');

  function accessToken({ id, memberId }: Session) {
    const seconds = Math.floor(clock.now() / 1000);
    const claims = { sub: memberId, sid: id, iat: seconds, exp: seconds + ACCESS_LIFE / 1000, jti: randomToken() };
    const content = `${part({ alg: 'HS256', typ: 'JWT' })}.${part(claims)}`;
    return `${content}.${sign(content)}`;
  }

  function open(member: Member, device: Device = { lastActiveAt: clock.now() }): Tokens {
    const id = randomToken();
    const session = {
      ...device,
      id,
      memberId: member.id,
      refresh: randomToken(),
      expiresAt: clock.now() + REFRESH_LIFE,
    };
    sessions.set(id, session);
    return { accessToken: accessToken(session), refreshToken: session.refresh };
  }

  /** The session behind an access token, or nothing when it is forged, expired or signed out. */
  function read(authorization: unknown): Session | undefined {
    const token = typeof authorization === 'string' ? authorization.replace(/^Bearer /, '') : '';
    const [head, claims, signature] = token.split('.');
    if (!head || !claims || !signature) return;
    const expected = Buffer.from(sign(`${head}.${claims}`));
    const given = Buffer.from(signature);
    if (expected.length !== given.length || !timingSafeEqual(expected, given)) return;
    const { sid, exp } = JSON.parse(Buffer.from(claims, 'base64url').toString());
    return exp * 1000 > clock.now() ? sessions.get(sid) : undefined;
  }

  function end({ id }: Session) {
    sessions.delete(id);
    channel.hangUp(rooms.session(id));
  }

  function refresh(token: unknown): Tokens {
    const refused = new Refusal(401, 'Session expirée. Reconnecte-toi.', { code: 'refresh_token_invalid' });
    const now = clock.now();
    if (typeof token !== 'string') throw refused;
    for (const session of sessions.values()) {
      if (session.replaced?.token === token) {
        if (now - session.replaced.at <= GRACE) return session.replaced.by;
        end(session);
        throw refused;
      }
      if (session.refresh === token && session.expiresAt > now) {
        if (memberById(session.memberId)?.blocked) throw blockedAccount();
        const replaced = session.refresh;
        session.refresh = randomToken();
        session.expiresAt = now + REFRESH_LIFE;
        const by = { accessToken: accessToken(session), refreshToken: session.refresh };
        session.replaced = { token: replaced, at: now, by };
        return by;
      }
    }
    throw refused;
  }

  /** The member who sends a request, or a refusal that makes the app refresh its token. */
  function member(authorization: string | undefined, userAgent?: string): Member {
    const session = read(authorization);
    const found = session && memberById(session.memberId);
    if (!found) throw new Refusal(401, 'Session expirée.', { code: 'token_expired' });
    if (found.blocked) throw blockedAccount();
    session.lastActiveAt = clock.now();
    session.deviceInfo ??= userAgent;
    return found;
  }

  const of = (memberId: string) => [...sessions.values()].filter((session) => session.memberId === memberId);

  const endAll = (memberId: string, except?: string) => {
    for (const session of of(memberId)) if (session.id !== except) end(session);
  };

  return { open, read, refresh, member, of, end, endAll };
}

export const blockedAccount = () => new Refusal(403, 'Ce compte est suspendu.', { code: 'account_blocked' });
