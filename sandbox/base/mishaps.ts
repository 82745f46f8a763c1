import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { Context, Next } from 'hono';
import { type RefusalCode, refuse } from '../betting/betRefusals.ts';
import { Refusal } from './refusal.ts';

export const MISHAPS = ['delay', 'silence', 'cut', 'expired', 'busy', 'failure', 'refusal'] as const;

export type Mishap = {
  /**
   * delay: answers late. silence: never answers. cut: hangs up. expired: 401. busy: 429. failure: 500. refusal: turns the
   * bet down with the code given.
   */
  kind: (typeof MISHAPS)[number];
  /** What the request line has to contain: 'POST /bets', '/events'. Any request when absent. */
  route?: string;
  /** How many requests it strikes. */
  times?: number;
  /** How late, and how long « busy » asks to wait. */
  seconds?: number;
  code?: RefusalCode;
  /** Strikes once the work is done: the money has moved, only the answer is lost. */
  afterwards?: boolean;
};

const wait = (seconds: number) => new Promise((resolve) => setTimeout(resolve, seconds * 1000));

/** What goes wrong for the next matching requests, as a test or a person asks for it. */
export function createMishaps() {
  let planned: Mishap[] = [];

  function take(line: string): Mishap | undefined {
    const mishap = planned.find(({ route = '' }) => line.includes(route));
    if (!mishap) return;
    mishap.times = (mishap.times ?? 1) - 1;
    if (mishap.times <= 0) planned = planned.filter((one) => one !== mishap);
    return mishap;
  }

  async function strike(
    { kind, seconds = 2, code = 'insufficient_balance' }: Mishap,
    { env }: Context<{ Bindings: HttpBindings }>,
  ) {
    switch (kind) {
      case 'delay':
        return void (await wait(seconds));
      case 'expired':
        throw new Refusal(401, 'Session expirée.', { code: 'token_expired' });
      case 'busy':
        throw new Refusal(429, 'Trop de requêtes.', { retryAfterSec: seconds });
      case 'failure':
        throw new Refusal(500, 'Erreur du serveur.');
      case 'refusal':
        throw refuse(code);
      case 'cut':
        env.incoming.socket.destroy();
        return RESPONSE_ALREADY_SENT;
      case 'silence':
        await new Promise((resolve) => env.incoming.socket.once('close', resolve));
        return RESPONSE_ALREADY_SENT;
    }
  }

  return {
    next: (kind: Mishap['kind'], details: Omit<Mishap, 'kind'> = {}) => {
      planned.push({ kind, ...details });
    },
    clear: () => {
      planned = [];
    },
    planned: () => planned,
    middleware: async (c: Context, next: Next) => {
      const mishap = take(`${c.req.method} ${c.req.path.replace('/api/v1', '')}`);
      if (mishap?.afterwards) await next();
      const answer = mishap && (await strike(mishap, c));
      if (answer) {
        c.res = answer;
        return;
      }
      if (!mishap?.afterwards) await next();
    },
  };
}

export type Mishaps = ReturnType<typeof createMishaps>;
