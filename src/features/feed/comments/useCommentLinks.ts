import { useDoor } from '#/core/navigation/doors';
import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import { useOuvrirMention } from '#/features/feed/cards/parts/useOuvrirMention';
import type { CommentGestures } from './RangeeCommentaireV2';

/** What leads away from a thread. `onLeave` runs first; `ecrit` is what the member is writing. */
export function useCommentLinks(onLeave: (() => void) | undefined, ecrit: () => string): CommentGestures {
  const openProfile = useOuvrirProfil();
  const openHashtag = useDoor('Hashtag');
  const onMentionPress = useOuvrirMention({ avant: onLeave, ecrit });
  return {
    onUserPress: (id) => {
      onLeave?.();
      openProfile(id);
    },
    onMentionPress,
    onHashtagPress: (tag) => {
      onLeave?.();
      openHashtag({ tag });
    },
    onAvantLienInterne: onLeave,
  };
}
