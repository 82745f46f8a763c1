import type { CallAudio } from './types';

/** A browser has no say in where its sound goes. */
export const callAudio: CallAudio | null = null;
