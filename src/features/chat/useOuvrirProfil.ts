import { useDoor } from '#/core/navigation/doors';

/** Opens a member's page; undefined where the app has none to show. */
export function useOuvrirProfil(): ((memberId: string) => void) | undefined {
  const open = useDoor('FriendProfileScreen');
  return open && ((friendId) => open({ friendId }));
}
