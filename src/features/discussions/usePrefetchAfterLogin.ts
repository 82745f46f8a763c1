import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useSession } from '#/core/session/SessionContext';
import { prefetchAfterLogin } from './prefetchAfterLogin';

/** Once for each session that opens, by a sign-in or at the start. */
export function usePrefetchAfterLogin() {
  const client = useQueryClient();
  const memberId = useSession().user?.id;
  useEffect(() => {
    if (memberId) void prefetchAfterLogin(client);
  }, [client, memberId]);
}
