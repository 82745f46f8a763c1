import type { ComponentType } from 'react';
import type { EntreesDeCarte } from '#/features/feed/cards/cardProps';
import { FeedActionSheet } from '#/ui/sheets/FeedActionSheet';
import { FeuilleRepublierV2 } from './FeuilleRepublierV2';
import type { ChoixDeRepublicationProps } from './repostChoices';

interface Props extends EntreesDeCarte {
  /** Offers a repost with a comment too. */
  citer?: boolean;
  Choix?: ComponentType<ChoixDeRepublicationProps>;
}

/** A card's menu and its choice of reposts. */
export function FeuillesDePublication({ citer = false, Choix: Autre, ...entrees }: Props) {
  const Choix = Autre ?? FeuilleRepublierV2;
  const { post, onRepost, onRepostPost, setRepostMenuVisible } = entrees;
  return (
    <>
      <FeedActionSheet onClose={entrees.closeMenu} options={entrees.menuOptions} visible={entrees.menuVisible} />
      <Choix
        onClose={() => setRepostMenuVisible(false)}
        onQuoteRepost={citer ? () => post.event && onRepost?.(post.event.id, post.id) : undefined}
        onSimpleRepost={() => onRepostPost?.()}
        visible={entrees.repostMenuVisible}
      />
    </>
  );
}
