import { createRandom } from '../base/random.ts';
import { Refusal } from '../base/refusal.ts';
import type { Member, SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { isOpen } from '../events/eventSearch.ts';

type Prediction = { id: string; eventId: string; memberId: string; issue: string; createdAt: number };

/** Credited for taking part. */
export const POINTS = 5;
const VOICES = 120;

const kept = new WeakMap<World, Prediction[]>();

/** What members guessed without a stake. The ready member has been right and wrong before. */
function predictionsOf(world: World): Prediction[] {
  const known = kept.get(world);
  if (known) return known;
  const member = world.members[0];
  const settled = world.events.filter(({ status }) => status === 'RESOLVED').slice(0, 6);
  const past = settled.map((event, index): Prediction => {
    const loser = event.outcomes.find(({ code }) => code !== event.winner)?.code;
    const issue = (index % 3 === 1 ? loser : event.winner) ?? 'A';
    return { id: `past-${index}`, eventId: event.id, memberId: member?.id ?? '', issue, createdAt: event.opensAt };
  });
  kept.set(world, past);
  return past;
}

const resultOf = (event: SandboxEvent | undefined, issue: string) => {
  if (event?.status === 'CANCELLED') return 'CANCELLED';
  if (event?.status !== 'RESOLVED') return 'PENDING';
  return event.winner === issue ? 'CORRECT' : 'INCORRECT';
};

export function predictionRecord(world: World, { id, eventId, issue, createdAt }: Prediction) {
  const event = world.events.find((one) => one.id === eventId);
  const at = new Date(createdAt).toISOString();
  return { id, eventId, issue, result: resultOf(event, issue), pointsEarned: POINTS, createdAt: at };
}

export const predictionsBy = (world: World, { id }: Member) =>
  predictionsOf(world).filter(({ memberId }) => memberId === id);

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
  predictionsOf(world).push(prediction);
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
