import { apiClient } from '#/core/api/apiClient';
import { getErrorMessage } from '#/core/api/apiErrors';
import { fieldsOf } from '#/core/api/servedRows';
import { isUsable, movementsIn, type TransactionsPage, type WalletOverview, type WalletStats } from './records';

export type TransactionFilters = {
  family?: string;
  /** Searched in the event's title, the description and the reference. */
  q?: string;
  startDate?: string;
};

/** `take` gives nothing for a body that isn't the one that was asked for. */
async function read<Body>(url: string, take: (body: unknown) => Body | undefined, params?: object): Promise<Body> {
  const { data } = await apiClient.get(url, { params }).catch((failure) => {
    throw new Error(getErrorMessage(failure), { cause: failure });
  });
  const body = take(data);
  if (body === undefined) throw new Error(getErrorMessage(null));
  return body;
}

function overviewIn(body: unknown) {
  const { balance, recentTransactions } = fieldsOf(body);
  return isUsable(balance) || Array.isArray(recentTransactions) ? (body as WalletOverview) : undefined;
}

/** Rows that can't be read, and nothing else, are not the list that was asked for. Further on they may be its end. */
function pageIn(body: unknown, isFirst: boolean) {
  const { data, meta } = fieldsOf(body);
  const { hasMore, offset, limit } = fieldsOf(meta);
  const leadsOn = isUsable(offset) && isUsable(limit) && limit > 0;
  const movements = movementsIn(data);
  const isList = Array.isArray(data) && (movements.length > 0 || data.length === 0 || !isFirst);
  const isWhole = isList && (hasMore === false || (hasMore === true && leadsOn));
  return isWhole ? ({ ...fieldsOf(body), data: movements } as TransactionsPage) : undefined;
}

/** The months are the list whose rows name one, alone or in a record, whatever it is called there. */
function monthsIn(body: unknown): WalletStats | undefined {
  const lists = [body, ...Object.values(fieldsOf(body))].filter((one) => Array.isArray(one));
  const named = lists.map((list) => list.filter((row) => typeof fieldsOf(row).month === 'string'));
  const months = named.find(({ length }) => length > 0) ?? lists.find(({ length }) => length === 0);
  return months && { months };
}

export const getWalletOverview = () => read('/wallet/overview', overviewIn);

export const getWalletStats = () => read('/wallet/stats', monthsIn);

export const getTransactions = (params: TransactionFilters & { offset: number; limit: number }) =>
  read('/wallet/transactions/filter', (body) => pageIn(body, params.offset === 0), params);
