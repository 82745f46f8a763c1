import { isAvailableAsync, shareAsync } from 'expo-sharing';
import type { FileShare } from './types';

export type { FileShare, SharedFile } from './types';

export const fileShare: FileShare = { isAvailable: isAvailableAsync, open: shareAsync };
