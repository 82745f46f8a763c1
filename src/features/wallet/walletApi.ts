import { apiClient } from '#/core/api/apiClient';
import { getErrorMessage } from '#/core/api/apiErrors';
import { fieldsOf, type Row } from '#/core/api/servedRows';
import { isTransaction, isUsable, type TransactionsPage, type WalletOverview, type WalletStats } from './records';

export type TransactionFilters = {
  family?: string;
  /** Searched in the event's title, the description and the reference. */
  q?: string;
  startDate?: string;
};

async function read<Body>(url: string, isWhole: (body: Row) => boolean, params?: object): Promise<Body> {
  try {
    const { data } = await apiClient.get(url, { params });
    const body = Array.isArray(data) ? { data } : fieldsOf(data);
    if (isWhole(body)) return body as Body;
  } catch (failure) {
    throw new Error(getErrorMessage(failure), { cause: failure });
  }
  throw new Error(getErrorMessage(null));
}

const isPage = ({ data, meta }: Row) => {
  const { hasMore, offset, limit } = fieldsOf(meta);
  const leadsOn = isUsable(offset) && isUsable(limit) && limit > 0;
  return Array.isArray(data) && data.every(isTransaction) && (hasMore === false || (hasMore === true && leadsOn));
};

/** A list that comes alone stands under `data`. */
const monthsOf = ({ months, data }: Row) => months ?? data;

const hasMonths = (body: Row) => {
  const months = monthsOf(body);
  return Array.isArray(months) && months.every((one) => typeof fieldsOf(one).month === 'string');
};

export const getWalletOverview = () => read<WalletOverview>('/wallet/overview', ({ balance }) => isUsable(balance));

export const getWalletStats = async () =>
  ({ months: monthsOf(await read<Row>('/wallet/stats', hasMonths)) }) as WalletStats;

export const getTransactions = (params: TransactionFilters & { offset: number; limit: number }) =>
  read<TransactionsPage>('/wallet/transactions/filter', isPage, params);
