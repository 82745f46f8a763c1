import type { Transaction } from './records';

/** For tests and the gallery. */
export const aMovement = (fields: Partial<Transaction> = {}): Transaction => ({
  id: '9f1c2e7a-0000-4000-8000-000000000001',
  type: 'BET_PLACED',
  amount: 250_000,
  isCredit: false,
  balanceAfter: 1_250_000,
  createdAt: new Date(2025, 2, 12, 14, 5).toISOString(),
  ...fields,
});
