import { queryClient } from '#/core/cache/queryClient';
import { createMoneyIntention, type OutcomeListener } from '#/core/money/moneyIntention';
import type { MoneyOutcome } from '#/core/money/outcome';
import { pause } from './appInNode.ts';
import type { Scene, StressKind } from './kinds/stressKind.ts';

/** One thing that a member wanted, and what the app has told them about it. */
export interface Wish {
  name: string;
  kind: StressKind<object, unknown>;
  memberId: string;
  asked: object;
  outcomes: MoneyOutcome<unknown>[];
}

/** Does what a hand does to a sheet: it reads, taps twice, leaves without waiting, tries again. */
export async function playSheet(wish: Wish, { random }: Scene, reading?: Promise<unknown>) {
  const { kind, asked, outcomes } = wish;
  const intention = createMoneyIntention(kind.money, queryClient);
  const hear: OutcomeListener<object, unknown> = (outcome) => void outcomes.push(outcome);
  const close = intention.show();
  intention.review(asked);
  await (reading ?? pause(random.between(0, 600)));

  const presses = [intention.send(hear)];
  if (random.next() < 0.3) presses.push(intention.send(hear));
  const leaves = random.next() < 0.15;
  if (leaves) close();
  await Promise.all(presses);
  if (leaves) return;
  if (kind.pressesAgain && outcomes.at(-1)?.type === 'unknown') {
    const anew = kind.repeatsAnew && random.next() < 0.5;
    const again = anew ? createMoneyIntention(kind.money, queryClient) : intention;
    again.review(asked);
    await again.send(hear);
  }
  close();
}
