import type { ChatMessage } from '../../../sandbox/chat/chatTypes.ts';
import type { Orders } from './phone.ts';

export interface Side {
  name: string;
  /** All different, in the order in which they were written. */
  written: string[];
  /** Those that the member sent again by hand. */
  resent: Set<string>;
  /** Those that the app gave up on: the server may store them yet, after the next one. */
  unanswered: string[];
  thread: Awaited<ReturnType<Orders['read']>>;
}

/** Holds one member's thread against the server's. */
export function judge({ name, written, resent, unanswered, thread }: Side, stored: ChatMessage[]) {
  const faults: string[] = [];
  const failed = thread.filter(({ status }) => status === 'failed').map(({ content }) => content);
  const shown = thread.filter(({ status }) => status !== 'failed');
  const differsAt = [...stored, undefined].findIndex((message, place) => message?.id !== shown[place]?.id);
  if (differsAt >= 0) {
    faults.push(`${name} sees "${shown[differsAt]?.content}" where the server has "${stored[differsAt]?.content}"`);
  }

  const texts = stored.map(({ content }) => content);
  let latest = -1;
  let doubled = 0;
  let late = 0;
  for (const text of written) {
    const place = texts.indexOf(text);
    const isFailed = failed.includes(text);
    if (place < 0 && !isFailed) faults.push(`"${text}" is lost`);
    if (place >= 0 && isFailed) faults.push(`"${text}" has arrived and is shown as failed`);
    if (place !== texts.lastIndexOf(text)) {
      doubled += 1;
      if (!resent.has(text)) faults.push(`"${text}" has arrived twice`);
    }
    if (place < 0 || resent.has(text)) continue;
    if (place < latest && unanswered.includes(texts[latest] ?? '')) late += 1;
    else if (place < latest) faults.push(`"${text}" has overtaken "${texts[latest]}"`);
    latest = place;
  }
  return { faults, failed: failed.length, doubled, late };
}
