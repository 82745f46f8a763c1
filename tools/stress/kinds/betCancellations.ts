import { queryClient } from '#/core/cache/queryClient';
import { annulationDePari } from '#/features/betting/cancellation/cancelPlacedBet';
import { openBetsQuery } from '#/features/betting/queries/betQueries';
import type { World } from '../../../sandbox/base/world.ts';
import { stressKind } from './stressKind.ts';

const tried = new Set<string>();

const refunds = (world: World, betId: string) =>
  world.members.flatMap(({ id }) =>
    world.market.betsOf(id).some((bet) => bet.id === betId && bet.status === 'CANCELLED')
      ? world.ledger
          .ofMember(id)
          .filter((movement) => movement.betId === betId && movement.type === 'BET_REFUNDED')
          .map(() => id)
      : [],
  );

export const betCancellations = stressKind({
  money: annulationDePari,
  weight: 7,
  route: '/cancel',
  draw: ({ random }) => {
    const shown = queryClient.getQueryData(openBetsQuery.queryKey) ?? [];
    const open = shown.filter(({ id, origin }) => origin === 'COMMUNITY' && !tried.has(id));
    if (open.length <= 5) return null;
    const { id, eventId } = random.pick(open);
    tried.add(id);
    return { betId: id, eventId };
  },
  doneFor: (world, { betId }) => refunds(world, betId),
});
