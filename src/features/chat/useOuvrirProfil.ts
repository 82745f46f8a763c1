import { CommonActions } from '@react-navigation/native';
import { useAppNavigation } from '#/core/navigation/navigationRef';

const PROFIL = 'FriendProfileScreen';

/** Opens a member's page; undefined where the app has none to show. */
export function useOuvrirProfil(): ((memberId: string) => void) | undefined {
  const navigation = useAppNavigation();
  const connu = (navigation.getState()?.routeNames as string[] | undefined)?.includes(PROFIL);
  return connu ? (friendId) => navigation.dispatch(CommonActions.navigate(PROFIL, { friendId })) : undefined;
}
