import type { Bet, Member, SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import type { Happening } from '../betting/market.ts';
import type { News } from './inbox.ts';
import { inZuv, notify } from './notify.ts';

const TITLES = {
  BET_MATCHED: { fr: 'Pari apparié', en: 'Bet matched' },
  BET_PARTIALLY_MATCHED: { fr: 'Pari en partie apparié', en: 'Bet partly matched' },
  BET_POOLED: { fr: 'Pari dans le pot commun', en: 'Bet in the pool' },
  BET_POOL_REFUNDED: { fr: 'Mise sans adversaire rendue', en: 'Unmatched stake returned' },
  BET_WON: { fr: 'Pari gagné !', en: 'Bet won!' },
  BET_LOST: { fr: 'Pari perdu', en: 'Bet lost' },
  BET_REFUNDED: { fr: 'Pari remboursé', en: 'Bet refunded' },
};

type BetNewsType = keyof typeof TITLES;

export function betNews(type: BetNewsType, event: SandboxEvent, bet: Bet): News {
  const side = event.outcomes.find(({ code }) => code === bet.issue)?.label;
  const stake = inZuv(type.endsWith('REFUNDED') ? bet.refunded : bet.amount - bet.refunded);
  return {
    type,
    title: TITLES[type],
    message: { fr: `${stake} sur "${side}" · ${event.title}`, en: `${stake} on "${side}" · ${event.title}` },
    data: {
      betId: bet.id,
      eventId: event.id,
      eventTitle: event.title,
      ...(type === 'BET_WON' && { payout: bet.winAmount }),
    },
  };
}

export const endOf = ({ status }: Bet) =>
  status === 'WON' ? 'BET_WON' : status === 'LOST' ? 'BET_LOST' : 'BET_REFUNDED';

function newsOf(happening: Happening): [BetNewsType, Bet][] {
  switch (happening.kind) {
    case 'placed':
    case 'cancelled':
      // Who has just bet sees what came of it, and the wall tells of a klash that is taken.
      return happening.taken
        .filter(({ origin }) => !origin)
        .map((bet) => [bet.waiting ? 'BET_PARTIALLY_MATCHED' : 'BET_MATCHED', bet]);
    case 'poolEnded':
      return [...happening.accepted, ...happening.refunded].map((bet) => [
        happening.accepted.includes(bet) ? 'BET_POOLED' : 'BET_POOL_REFUNDED',
        bet,
      ]);
    case 'resolved':
    case 'calledOff':
      // A challenge tells of its own end.
      return happening.bets.filter(({ origin }) => origin !== 'CHALLENGE').map((bet) => [endOf(bet), bet]);
    default:
      return [];
  }
}

export const openingNews = ({ id, title }: SandboxEvent): News => ({
  type: 'EVENT_NEW_FAVORITE',
  title: { fr: 'Nouvel événement', en: 'New event' },
  message: title,
  data: { eventId: id },
});

export const interests = (member: Member, { thematic, category, featured }: SandboxEvent) =>
  member.interests.length ? member.interests.some((liked) => liked === thematic || liked === category) : featured;

/** Tells each member what becomes of their bets, and what opens that they like; answers how to stop. */
export const notifyOfBets = (world: World) =>
  world.market.listen((happening) => {
    const { kind, event } = happening;
    const interested = kind === 'opened' ? world.members.filter((member) => interests(member, event)) : [];
    for (const { id } of interested) notify(world, id, openingNews(event));
    for (const [type, bet] of newsOf(happening)) notify(world, bet.memberId, betNews(type, event, bet));
  });
