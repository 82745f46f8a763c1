import { fr } from './fr/index';

/** The French texts that are at hand: on a phone, all of them. */
export const frenchTexts = (): Record<string, string | undefined> => fr;

/** Fetches those that a start doesn't need. Answers nothing when they are there. */
export const loadFrench = (): Promise<void> | undefined => undefined;
