import { QueryObserver } from '@tanstack/react-query';
import { apiClient } from '#/core/api/apiClient';
import { queryClient } from '#/core/cache/queryClient';
import { connectivityManager } from '#/core/network/connectivityManager';
import { synchronise } from '#/core/sync/synchronise';
import { loginWithTokens, logout, sessionStore } from '#/features/auth/sessionActions';
import { cancelBet, placeCascadeBet } from '#/features/betting/betsApi';
import { annulerPari, portsDAnnulation } from '#/features/betting/cancellation/cancelPlacedBet';
import { createPlacement } from '#/features/betting/placement/placeBet';
import { portsDuPlacement } from '#/features/betting/placement/placementPorts';
import type { ResultatDuPari } from '#/features/betting/placement/placementResult';
import { createEnvoiUnique } from '#/features/betting/placement/singleFlight';
import { openBetsQuery } from '#/features/betting/queries/betQueries';
import type { Bet } from '#/features/betting/rules/bet';
import type { Event } from '#/features/events/event';
import { balanceQuery } from '#/features/wallet/balance';
import { i18n } from '#/i18n/i18n';
import type { Member } from '../../sandbox/base/types.ts';
import type { World } from '../../sandbox/base/world.ts';

/** One bet that a member wanted, and what the app has told them about it. */
export interface Intention {
  memberId: string;
  /** No two intentions have the same: the server's bets can be told apart by it. */
  amount: number;
  results: ResultatDuPari[];
}

export interface Cancellation {
  betId: string;
  isConfirmed: boolean;
}

/** The signed-in member: everything they do goes through the code that the app's screens use. */
export function createBettor(world: World, speed: number) {
  const intentions: Intention[] = [];
  const cancellations: Cancellation[] = [];
  const running = new Set<Promise<unknown>>();
  const follow = <T>(work: Promise<T>) => {
    const done = work.finally(() => running.delete(done));
    running.add(done);
    return done;
  };
  // Connections count real time.
  apiClient.defaults.timeout = 20_000 / speed;

  let stopShowing = () => {};
  /** What the tabs of a signed-in member show all the time. */
  function show() {
    const stops = [
      new QueryObserver(queryClient, openBetsQuery).subscribe(() => {}),
      new QueryObserver(queryClient, balanceQuery).subscribe(() => {}),
    ];
    stopShowing = () => {
      for (const stop of stops) stop();
    };
  }

  return {
    intentions,
    cancellations,
    settle: async () => {
      while (running.size > 0) await Promise.allSettled(running);
    },
    memberId: () => sessionStore.read()?.user.id,
    signIn: async (member: Member) => {
      stopShowing();
      if (sessionStore.read()) await logout();
      const { accessToken, refreshToken } = world.sessions.open(member);
      const balance = world.ledger.balance(`member:${member.id}`);
      const user = { id: member.id, username: member.username, balance };
      await loginWithTokens(accessToken, refreshToken, user, { etapeOnboarding: null });
      show();
      await synchronise(queryClient);
    },
    /** As when the connection is back, or the app is opened again. */
    catchUp: async () => {
      await connectivityManager.retry();
      await synchronise(queryClient);
    },
    openBets: () => queryClient.getQueryData<Bet[]>(openBetsQuery.queryKey) ?? [],
    balance: () => queryClient.getQueryData<number>(balanceQuery.queryKey),

    bet: (event: Event, issue: string, amount: number) => {
      const userId = sessionStore.read()?.user.id ?? '';
      const intention: Intention = { memberId: userId, amount, results: [] };
      intentions.push(intention);
      const ports = portsDuPlacement({
        client: queryClient,
        event,
        userId,
        t: i18n.t,
        envoyer: (body, key) => placeCascadeBet(body, { idempotencyKey: key }),
        envoyerDefi: () => Promise.reject(new Error('Nobody is challenged here')),
      });
      const vue = {
        peutMontrer: () => true,
        commencer: () => {},
        montrer: (result: ResultatDuPari) => void intention.results.push(result),
        revenirAuChoix: () => void intention.results.push({ type: 'refus', raison: 'minimum' }),
        plancher: () => 0,
        onClose: () => {},
      };
      const renvoyer: typeof ports.renvoyer = (body, key) =>
        follow(placeCascadeBet(body, { idempotencyKey: key, timeoutMs: 35_000 / speed }));
      const choice = { eventId: event.id, issue, amount, pool: 'auto' } as const;
      const placement = createPlacement();
      return follow(createEnvoiUnique().executer((key) => placement.placer(choice, key, { ...ports, renvoyer }, vue)));
    },

    cancel: ({ id, eventId }: Bet) => {
      const cancellation = { betId: id, isConfirmed: false };
      cancellations.push(cancellation);
      const ports = portsDAnnulation({ client: queryClient, eventId, t: i18n.t, envoyer: cancelBet });
      const onClose = () => {
        cancellation.isConfirmed = true;
      };
      return follow(annulerPari(id, ports, { montrerRefus: () => {}, onClose }));
    },
  };
}

export type Bettor = ReturnType<typeof createBettor>;
