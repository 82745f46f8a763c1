import { en } from './en/index';

/** The English texts, where they are at hand: on a phone they are read from the bundle at their first use. */
export const englishTexts = (): Record<string, string> | undefined => en;

export const loadEnglish = async () => {};
