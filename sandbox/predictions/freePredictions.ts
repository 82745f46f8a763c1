import { perWorld } from '../base/feature.ts';
import { createRandom } from '../base/random.ts';
import { Refusal } from '../base/refusal.ts';
import type { Member, SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { eventRecord } from '../events/eventRecords.ts';
import { findEvent } from '../events/eventRoutes.ts';
import { isOpen } from '../events/eventSearch.ts';

type Prediction = { id: string; eventId: string; memberId: string; issue: string; createdAt: number };

const POINTS_FOR_TAKING_PART = 5;
export const POINTS_FOR_BEING_RIGHT = 20;
const VOICES = 120;

/** What members guessed without a stake, oldest first. The ready member has been right and wrong, and is waiting. */
export const predictionsIn = perWorld(({ members, events, clock }): Prediction[] => {
  const past = events.filter(({ status }) => status !== 'OPEN');
  return past
    .map((event, index) => {
      const likely = event.winner ?? event.destiny ?? 'A';
      const other = event.outcomes.find(({ code }) => code !== likely)?.code ?? likely;
      return {
        id: `past-${index}`,
        eventId: event.id,
        memberId: members[0]?.id ?? '',
        issue: index % 3 === 1 ? other : likely,
        createdAt: Math.min(clock.now(), Math.round((event.opensAt + event.bettingClosesAt) / 2)),
      };
    })
    .sort((one, other) => one.createdAt - other.createdAt);
});

function resultOf(event: SandboxEvent, issue: string) {
  if (event.status === 'CANCELLED') return 'CANCELLED';
  if (event.status !== 'RESOLVED') return 'PENDING';
  return event.winner === issue ? 'CORRECT' : 'INCORRECT';
}

/** A prediction with what has come of it so far. */
export function judged(world: World, prediction: Prediction) {
  const event = findEvent(world, prediction.eventId);
  const result = resultOf(event, prediction.issue);
  const points = POINTS_FOR_TAKING_PART + (result === 'CORRECT' ? POINTS_FOR_BEING_RIGHT : 0);
  return { ...prediction, event, result, points };
}

export function predictionRecord(world: World, prediction: Prediction) {
  const { id, eventId, event, issue, result, points, createdAt } = judged(world, prediction);
  const at = new Date(createdAt).toISOString();
  return { id, eventId, event: eventRecord(world, event), issue, result, pointsEarned: points, createdAt: at };
}

export const predictionsBy = (world: World, { id }: Member) =>
  predictionsIn(world).filter(({ memberId }) => memberId === id);

export function predict(world: World, member: Member, event: SandboxEvent, issue: string): Prediction {
  if (!isOpen(world, event)) throw new Refusal(409, 'Les pronostics sont fermés sur cet événement.');
  if (!event.outcomes.some(({ code }) => code === issue)) throw new Refusal(400, "Cette issue n'existe pas.");
  if (predictionsBy(world, member).some(({ eventId }) => eventId === event.id)) {
    throw new Refusal(409, 'Tu as déjà donné ton pronostic sur cet événement.');
  }
  const prediction = {
    id: world.random.id(),
    eventId: event.id,
    memberId: member.id,
    issue,
    createdAt: world.clock.now(),
  };
  predictionsIn(world).push(prediction);
  return prediction;
}

/** The crowd guesses about as it bets, never quite. */
export function sentiment(world: World, member: Member, event: SandboxEvent) {
  const own = predictionsBy(world, member).find(({ eventId }) => eventId === event.id);
  const random = createRandom(event.opensAt % 100_000);
  const votes = event.outcomes.map(({ code }, index) => {
    const crowd = Math.round(((event.lean[index] ?? 1) + random.between(0, 12)) * (VOICES / 100));
    return { code, count: crowd + (own?.issue === code ? 1 : 0) };
  });
  const total = votes.reduce((sum, { count }) => sum + count, 0) || 1;
  const byOutcome = votes.map(({ code, count }) => ({ code, ratio: count / total }));
  const ratio = (side: string) => byOutcome.find(({ code }) => code === side)?.ratio ?? 0;
  return { userPrediction: own?.issue ?? null, byOutcome, ratioA: ratio('A'), ratioB: ratio('B') };
}
