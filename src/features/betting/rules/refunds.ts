import type { Bet } from './bet';

/** The server may still call open a bet whose whole stake has gone back. */
export const estToutRembourse = ({ status, amount, amountRefunded = 0 }: Bet) =>
  (status === 'PENDING' || status === 'MATCHED') && amount > 0 && amountRefunded >= amount;

export const normaliserStatutDuPari = (bet: Bet): Bet => (estToutRembourse(bet) ? { ...bet, status: 'REFUNDED' } : bet);
