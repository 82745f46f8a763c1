import { useSyncExternalStore } from 'react';
import { isOffline, subscribeNetwork } from './networkSnapshot';

const isOnline = () => !isOffline();

export const useIsOnline = () => useSyncExternalStore(subscribeNetwork, isOnline, isOnline);
