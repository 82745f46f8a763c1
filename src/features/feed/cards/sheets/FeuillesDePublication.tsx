import type { ComponentType } from 'react';
import type { EntreesDeCarte } from '#/features/feed/cards/cardProps';
import { FeedActionSheet } from '#/ui/sheets/FeedActionSheet';
import { FeuilleRepublierV2 } from './FeuilleRepublierV2';
import type { ChoixDeRepublicationProps } from './repostChoices';

interface Props extends EntreesDeCarte {
  Choix?: ComponentType<ChoixDeRepublicationProps>;
}

/** A card's menu and its choice of reposts. */
export function FeuillesDePublication({ Choix: Autre, ...entrees }: Props) {
  const Choix = Autre ?? FeuilleRepublierV2;
  const { onQuote, onRepostPost, setRepostMenuVisible } = entrees;
  return (
    <>
      <FeedActionSheet onClose={entrees.closeMenu} options={entrees.menuOptions} visible={entrees.menuVisible} />
      <Choix
        onClose={() => setRepostMenuVisible(false)}
        onQuoteRepost={onQuote}
        onSimpleRepost={() => onRepostPost?.()}
        visible={entrees.repostMenuVisible}
      />
    </>
  );
}
