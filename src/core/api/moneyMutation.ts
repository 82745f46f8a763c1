const MONEY_PATHS = ['/bets', '/wallet', '/shop/purchase', '/shop/packs', '/wall', '/social/challenges'];

/** Whether a request moves ZUV: such a request is never sent twice without an idempotency key. */
export function isMoneyMutation(method: string | undefined, path: string | undefined): boolean {
  if (!path || !['post', 'delete'].includes(method?.toLowerCase() ?? '')) return false;
  return MONEY_PATHS.some((part) => path.includes(part)) || (path.includes('/missions') && path.includes('/claim'));
}
