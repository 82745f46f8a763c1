import type { TFunction } from 'i18next';
import type { Event } from '#/features/events/event';
import { listeDeNoms } from './bettors';
import { volume } from './featured';
import { type IssueAffichee, issuesAffichees } from './outcomesShown';

type Ami = NonNullable<Event['friendsWhoBet']>['friends'][number];

export interface Camp {
  issue: IssueAffichee;
  amis: Ami[];
}

interface ChoixDesAmis {
  event: Event;
  camps: Camp[];
  /** How many other events friends have bet on. */
  autres: number;
}

/** Friends who disagree first, then where most of them are. */
export function choisirAmisParient(events: readonly Event[]): ChoixDesAmis | null {
  const candidates = events
    .flatMap((event) => {
      const { count = 0, friends = [] } = event.friendsWhoBet ?? {};
      const disagree = new Set(friends.map(({ issue }) => issue)).size > 1;
      return count > 0 && friends.length > 0 ? { event, friends, count, disagree, staked: volume(event) } : [];
    })
    .sort((a, b) => Number(b.disagree) - Number(a.disagree) || b.count - a.count || b.staked - a.staked);
  const [chosen] = candidates;
  if (!chosen) return null;
  const { event, friends } = chosen;
  const camps = issuesAffichees(event).map((issue) => ({
    issue,
    amis: friends.filter((friend) => friend.issue === issue.code),
  }));
  return { event, camps, autres: candidates.length - 1 };
}

export function phraseDesAmis(camps: readonly Camp[], t: TFunction): string {
  return camps
    .filter(({ amis }) => amis.length > 0)
    .map(({ issue, amis }, place) => {
      const noms = listeDeNoms(
        amis.map(({ username }) => username),
        t,
      );
      const key = place === 0 ? 'refonte.accueil.amisOntPris' : 'refonte.accueil.amisSontSur';
      return t(key, { count: amis.length, noms, issue: issue.libelle });
    })
    .join(' ');
}
