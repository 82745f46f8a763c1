import type { Visits } from '../visit.ts';

export const STATUS_LIST_VISITS: Visits<'StatusListScreen' | 'StatusArchiveScreen'> = {
  StatusListScreen: {},
  StatusArchiveScreen: {},
};
