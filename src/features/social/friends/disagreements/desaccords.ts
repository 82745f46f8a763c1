import type { CampDuDefi, Challenge, ChallengeEvent, JoueurDefi } from '#/features/social/challenges/challenge';
import { encoreOuvert } from '#/features/social/friends/friendBalance';

export type JoueurDuCamp = JoueurDefi;

interface EvenementDuDesaccord {
  id: string;
  titre: string;
  categorie: string | undefined;
  fin: string | undefined;
  imageUrl: string | null | undefined;
  issueA: string;
  issueB: string;
}

/** An event on which friends have challenged the member from both sides. */
export interface Desaccord {
  evenement: EvenementDuDesaccord;
  campA: JoueurDuCamp[];
  campB: JoueurDuCamp[];
  /** How many challenges of theirs wait for an answer. */
  defis: number;
}

/** Each challenger once; whoever took both sides is on neither. */
function campOf(challenges: Challenge[], side: CampDuDefi): JoueurDuCamp[] {
  const opposite = side === 'A' ? 'B' : 'A';
  const players = new Map<string, JoueurDuCamp>();
  for (const { issue, fromUserId: id, fromUser } of challenges) {
    if (issue !== side || players.has(id)) continue;
    players.set(id, { id, pseudo: fromUser.username, photoUrl: fromUser.avatar ?? null });
  }
  for (const { issue, fromUserId } of challenges) if (issue === opposite) players.delete(fromUserId);
  return [...players.values()];
}

function desaccordOn(event: ChallengeEvent, challenges: Challenge[]): Desaccord | undefined {
  const [campA, campB] = [campOf(challenges, 'A'), campOf(challenges, 'B')];
  if (campA.length === 0 || campB.length === 0) return;
  const players = new Set([...campA, ...campB].map(({ id }) => id));
  const { id, title, category, closesAt, imageUrl, issueA, issueB } = event;
  return {
    evenement: {
      id,
      titre: title,
      categorie: category,
      fin: closesAt,
      imageUrl,
      issueA: issueA || 'A',
      issueB: issueB || 'B',
    },
    campA,
    campB,
    defis: challenges.filter(({ fromUserId }) => players.has(fromUserId)).length,
  };
}

/** Those with the most challenges first. */
export function desaccords(challenges: readonly Challenge[], moiId: string, maintenant: number): Desaccord[] {
  const byEvent = new Map<string, { event: ChallengeEvent; received: Challenge[] }>();
  for (const challenge of challenges) {
    const { event, toUserId } = challenge;
    if (!moiId || toUserId !== moiId || !event?.id || !encoreOuvert(challenge, maintenant)) continue;
    const group = byEvent.get(event.id) ?? { event, received: [] };
    group.received.push(challenge);
    byEvent.set(event.id, group);
  }
  return [...byEvent.values()]
    .flatMap(({ event, received }) => desaccordOn(event, received) ?? [])
    .sort((one, other) => other.defis - one.defis);
}

/** « a, b and c » */
export const enumerer = (names: readonly string[], and: string) =>
  names.length > 1 ? `${names.slice(0, -1).join(', ')} ${and} ${names.at(-1)}` : (names[0] ?? '');
