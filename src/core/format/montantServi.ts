import { formatZuv } from './amounts';

/** An amount as the server gave it. One that can't be read is unknown, which is not 0. */
export const montantServi = (centimes: number, options?: Parameters<typeof formatZuv>[1]) =>
  Number.isFinite(centimes) ? formatZuv(centimes, options) : '—';
