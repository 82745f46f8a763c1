import type { Event } from '#/features/events/event';
import { eventEnPost } from '#/features/feed/cache/madePosts';
import type { Post } from '#/features/feed/post';

/** An open event with these stakes, by outcome. */
export const eventWith = (stakes: Record<string, number>, fields: Partial<Event> = {}): Event => ({
  id: 'e1',
  title: 'Finale',
  status: 'OPEN',
  outcomes: Object.keys(stakes).map((code) => ({ id: code, code, label: { A: 'Oui', B: 'Non' }[code] ?? code })),
  stats: { byOutcome: Object.entries(stakes).map(([code, amount]) => ({ code, amount })) },
  ...fields,
});

export const finale = eventWith({ A: 62, B: 38 });

export const postWith = (fields: Partial<Post> = {}): Post => ({
  ...eventEnPost(finale),
  id: 'p1',
  type: 'PRONOSTIC',
  author: { id: 'm2', username: 'Awa' },
  content: 'Allez',
  predictedIssue: 'A',
  ...fields,
});
