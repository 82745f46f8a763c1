import { keyValue } from '#/platform/keyValue';

const STORAGE_KEY = '@zebrolan_last_sync_at';
const ignore = () => {};

/** Up to when this device knows what happened. Nothing at the start of a session: its first sync takes everything. */
export const getLastSyncTime = () => keyValue.getItem(STORAGE_KEY).catch(() => null);

export const setLastSyncTime = (time: string) => keyValue.setItem(STORAGE_KEY, time).catch(ignore);

export const clearLastSyncTime = () => keyValue.removeItem(STORAGE_KEY).catch(ignore);
