import { auFinDeSession } from '#/core/session/purge';

/** Words that were sent and refused, under what they were about: the page that held them may have gone by then. */
const kept = new Map<string, string>();

auFinDeSession(() => kept.clear());

export const keepWords = (words: Record<string, string>) => {
  for (const [subject, text] of Object.entries(words)) if (text) kept.set(subject, text);
};

export const forgetWords = (words: Record<string, string>) => {
  for (const subject of Object.keys(words)) kept.delete(subject);
};

/** For the first value of a field: from then on the words are its own. */
export function takeWords(subject: string) {
  const text = kept.get(subject) ?? '';
  kept.delete(subject);
  return text;
}
