import { type Row, rowsOf } from '#/core/api/servedRows';
import type { MessageBase } from '#/core/messages/message';

interface RecordReaders {
  /** Null for what is no message. */
  message: (served: Row) => MessageBase | null;
  leagues: (served: unknown) => object[];
  /** Null for what no page can show as a bet. */
  bet: (served: object) => object | null;
}

/**
 * A sync writes into the entries of features that stand above this layer. They say here how such a record is read, so
 * that it is the same whichever way it came.
 */
export const recordReaders: RecordReaders = {
  message: (served) => served as unknown as MessageBase,
  leagues: rowsOf,
  bet: (served) => served,
};

export const readSyncedWith = (readers: Partial<RecordReaders>) => void Object.assign(recordReaders, readers);
