import { useDoor } from './doors';
import { navigationRef, type Routes } from './navigationRef';

function isShown(friendId: string) {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  const params = route?.params as Routes['FriendProfileScreen'] | undefined;
  return route?.name === 'FriendProfileScreen' && params?.friendId === friendId;
}

/** Opens a member's page over the one that is shown, unless that is theirs already. */
export function useOuvrirProfil() {
  const open = useDoor('FriendProfileScreen', 'push');
  return (friendId: string) => {
    if (!isShown(friendId)) open({ friendId });
  };
}
