import type { ContentfulStatusCode } from 'hono/utils/http-status';

/**
 * A request that the server turns down, with the words a member may read. Session and maintenance codes travel in
 * `code`, those of bets, klashs and messages in `error`.
 */
export class Refusal extends Error {
  readonly status: ContentfulStatusCode;
  readonly details: Record<string, unknown>;

  constructor(status: ContentfulStatusCode, message: string, details: Record<string, unknown> = {}) {
    super(message);
    this.status = status;
    this.details = details;
  }
}

export const notFound = (what = 'Élément introuvable.') => new Refusal(404, what);
