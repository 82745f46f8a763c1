import { QueryObserver } from '@tanstack/react-query';
import { setOnUnauthorized } from '#/core/api/apiClient';
import { queryClient } from '#/core/cache/queryClient';
import { connectivityManager } from '#/core/network/connectivityManager';
import { synchronise } from '#/core/sync/synchronise';
import { balanceQuery } from '#/features/auth/balance';
import { endedByServer, loginWithTokens, logout, sessionStore } from '#/features/auth/sessionActions';
import { openBetsQuery } from '#/features/betting/queries/betQueries';
import { purse } from '../../sandbox/base/ledger.ts';
import type { Member } from '../../sandbox/base/types.ts';
import type { World } from '../../sandbox/base/world.ts';

/** The app on a phone, wired as its root wires it, and whoever is signed in on it. */
export function createMember(world: World) {
  const counts = { endedByServer: 0 };
  let stops: (() => void)[] = [];
  const hideTabs = () => {
    for (const stop of stops.splice(0)) stop();
  };
  setOnUnauthorized(() => {
    counts.endedByServer += 1;
    hideTabs();
    return endedByServer();
  });

  return {
    counts,
    id: () => sessionStore.read()?.user.id,
    signIn: async (member: Member) => {
      hideTabs();
      if (sessionStore.read()) await logout();
      const { accessToken, refreshToken } = world.sessions.open(member);
      const user = { id: member.id, username: member.username, balance: world.ledger.balance(purse(member.id)) };
      await loginWithTokens(accessToken, refreshToken, user, { etapeOnboarding: null });
      // What the tabs of a signed-in member show all the time.
      stops = [
        new QueryObserver(queryClient, openBetsQuery).subscribe(() => {}),
        new QueryObserver(queryClient, balanceQuery).subscribe(() => {}),
      ];
      await synchronise(queryClient);
    },
    /** As when the connection is back, or the app is opened again. */
    catchUp: async () => {
      await connectivityManager.retry();
      await synchronise(queryClient);
    },
  };
}
