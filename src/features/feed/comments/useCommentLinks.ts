import { useDoor } from '#/core/navigation/doors';
import { useOuvrirProfil } from '#/features/chat/useOuvrirProfil';
import { searchUsers } from '#/features/social/friends/friendsApi';
import type { CommentGestures } from './RangeeCommentaireV2';

async function findMentioned(name: string) {
  const members = await searchUsers(name).catch(() => []);
  return members.find(({ username }) => username.toLowerCase() === name.toLowerCase()) ?? members[0];
}

/** What leads away from a thread. `onLeave` runs first. */
export function useCommentLinks(onLeave: (() => void) | undefined): CommentGestures {
  const openProfile = useOuvrirProfil();
  const openHashtag = useDoor('Hashtag');
  const onUserPress = (id: string) => {
    onLeave?.();
    openProfile(id);
  };
  return {
    onUserPress,
    onMentionPress: (name) => void findMentioned(name).then((member) => member?.id && onUserPress(member.id)),
    onHashtagPress: (tag) => {
      onLeave?.();
      openHashtag({ tag });
    },
    onAvantLienInterne: onLeave,
  };
}
