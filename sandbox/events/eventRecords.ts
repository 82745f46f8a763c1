import { DAY } from '../base/clock.ts';
import type { Bet, Member, SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { bookmarksOf } from '../feed/bookmarks.ts';
import { cardOf } from '../members/memberRecords.ts';
import { pictureUrl } from '../pictures/pictureUrl.ts';
import { isNamedTo } from '../settings/privacy.ts';

const iso = (at: number | undefined) => (at === undefined ? undefined : new Date(at).toISOString());
const sum = (bets: Bet[]) => bets.reduce((total, { amount }) => total + amount, 0);

/** What was staked on each outcome, by the bets given. */
export const stakesByOutcome = (event: SandboxEvent, bets: Bet[]) =>
  event.outcomes.map(({ id, code }) => {
    const backed = bets.filter(({ issue }) => issue === code);
    return { outcomeId: id, code, totalAmount: sum(backed), betCount: backed.length };
  });

/** How many seconds a stake waits for somebody on another outcome, going by the last day. */
function estimatedWait(world: World, bets: Bet[], code: string) {
  const since = world.clock.now() - DAY;
  const others = bets.filter(({ issue, createdAt }) => issue !== code && createdAt > since).length;
  return others ? Math.round(DAY / 1000 / others) : null;
}

/** The odds as they are pushed. Of a two-sided event some servers tell the sides alone. */
export function oddsRecord(world: World, event: SandboxEvent) {
  const bets = world.market.betsOn(event.id);
  const byOutcome = stakesByOutcome(event, bets);
  const side = (code: string) => ({ totalAmount: byOutcome.find((entry) => entry.code === code)?.totalAmount ?? 0 });
  return {
    eventId: event.id,
    totalPool: sum(bets),
    issueA: side('A'),
    issueB: side('B'),
    byOutcome: event.outcomes.length > 2 ? byOutcome : world.oneForm(undefined, byOutcome),
  };
}

/** Those who ask for the odds are told as well how long a stake waits. */
export function servedOdds(world: World, event: SandboxEvent) {
  const bets = world.market.betsOn(event.id);
  const { byOutcome, ...odds } = oddsRecord(world, event);
  const waitOn = (code: string) => estimatedWait(world, bets, code);
  return byOutcome
    ? { ...odds, byOutcome: byOutcome.map((entry) => ({ ...entry, estimatedWait: waitOn(entry.code) })) }
    : { ...odds, estimatedWaitA: waitOn('A'), estimatedWaitB: waitOn('B') };
}

function statsRecord(event: SandboxEvent, bets: Bet[]) {
  const byOutcome = stakesByOutcome(event, bets);
  const [a, b] = byOutcome;
  const sides = event.outcomes.length === 2 && {
    issueACount: a?.betCount,
    issueBCount: b?.betCount,
    issueAAmount: a?.totalAmount,
    issueBAmount: b?.totalAmount,
  };
  return {
    totalBets: bets.length,
    totalAmount: sum(bets),
    uniqueBettors: new Set(bets.map(({ memberId }) => memberId)).size,
    byOutcome: byOutcome.map(({ betCount, ...entry }) => ({ ...entry, totalBets: betCount })),
    ...sides,
  };
}

export function eventRecord(world: World, event: SandboxEvent, viewer?: Member) {
  const bets = world.market.betsOn(event.id);
  const [a, b] = event.outcomes;
  const settled = event.status === 'RESOLVED';
  const icon = (name: string | undefined) => pictureUrl(world, name);
  const named = bets.filter((bet) => isNamedTo(world, viewer, bet));
  const lastBettors = [...new Set(named.map(({ memberId }) => memberId).reverse())].slice(0, 3);
  const friends = named.filter(({ memberId }) => viewer?.friends.includes(memberId));
  const friendIds = [...new Set(friends.map(({ memberId }) => memberId))];
  return {
    id: event.id,
    title: event.title,
    description: event.description,
    category: event.category,
    subcategory: event.subcategory,
    thematic: event.thematic,
    status: event.status,
    inPoolPhase: event.status === 'POOL_PHASE',
    pricingMode: event.outcomes.length > 2 ? 'MARKET' : 'EVEN_MONEY',
    createdAt: iso(event.opensAt),
    opensAt: iso(event.opensAt),
    bettingClosesAt: iso(event.bettingClosesAt),
    closesAt: iso(event.closesAt),
    resultAvailableAt: iso(event.resultAt),
    resolvedAt: iso(event.resolvedAt),
    disputedAt: iso(event.disputedAt),
    imageUrl: pictureUrl(world, event.picture),
    outcomeCount: event.outcomes.length,
    winningIssue: event.winner,
    ...(event.outcomes.length === 2 && {
      issueA: a?.label,
      issueB: b?.label,
      issueAIconUrl: icon(a?.icon),
      issueBIconUrl: icon(b?.icon),
    }),
    ...(event.listed && {
      outcomes: event.outcomes.map((outcome, displayOrder) => ({
        id: outcome.id,
        code: outcome.code,
        label: outcome.label,
        displayOrder,
        iconUrl: icon(outcome.icon),
        isWinner: settled ? outcome.code === event.winner : null,
      })),
    }),
    totalBets: bets.length,
    stats: statsRecord(event, bets),
    recentBettors: lastBettors.map((id) => cardOf(world, id)),
    friendsWhoBet: {
      count: friendIds.length,
      friends: friendIds.slice(0, 5).map((id) => ({
        ...cardOf(world, id),
        issue: friends.find(({ memberId }) => memberId === id)?.issue,
      })),
    },
    firstBetIssue: bets[0]?.issue,
    ...(viewer && { isBookmarked: bookmarksOf(world, viewer.id).has(event.id) }),
  };
}

/** For those who haven't signed in: each outcome with its share of the stakes, as a first bet shows it, nothing about members. */
export function publicEventRecord(world: World, event: SandboxEvent) {
  const { recentBettors, friendsWhoBet, ...record } = eventRecord(world, event);
  const bets = world.market.betsOn(event.id);
  const outcomes = event.outcomes.map(({ id, code, label, icon }, displayOrder) => {
    const iconUrl = pictureUrl(world, icon);
    const staked = sum(bets.filter(({ issue }) => issue === code));
    return {
      id,
      code,
      label,
      displayOrder,
      iconUrl,
      percentage: bets.length ? Math.round((staked * 100) / sum(bets)) : null,
    };
  });
  return { ...record, outcomes };
}
