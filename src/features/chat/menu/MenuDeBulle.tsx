import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import {
  ACTIONS_DESTRUCTIVES,
  actionsDuMenuBulle,
  type EtatDuMenuBulle,
  type GestesDuMenuBulle,
  MESSAGE_ACTIONS,
  type MessageAction,
  pastilleOfferte,
} from './actionsDuMenuBulle';
import { MenuSouleve } from './MenuSouleve';
import { menuRow } from './menuRow';
import type { MenuOwner } from './menuTimeline';
import { usePastilleDeReactions } from './PastilleDeReactions';

interface MenuDeBulleProps extends MenuOwner {
  copie: ReactNode;
  etat: EtatDuMenuBulle;
  gestes: GestesDuMenuBulle;
  reactions: readonly string[];
  /** The member's own reaction to the message. */
  choisie?: string | null | undefined;
  /** Other words for an action, as for one that takes a star or a pin away. */
  libelles?: Partial<Record<MessageAction, string | undefined>> | undefined;
}

const TEST_ID = 'menu-message';

/** What a long press on a chat message raises. */
export function MenuDeBulle({ etat, gestes, reactions, choisie, libelles, ...menu }: MenuDeBulleProps) {
  const { t } = useTranslation();
  const { onReact, onAutreReaction } = gestes;
  const pill = usePastilleDeReactions({ reactions, onReact, onAutreReaction, choisie, testID: TEST_ID });
  const actions = actionsDuMenuBulle(etat, gestes)
    .map((cle) => {
      const [gesture, icone] = MESSAGE_ACTIONS[cle];
      const libelle = libelles?.[cle] ?? t(`chat.menu.${cle}`);
      return menuRow({ cle, libelle, icone, geste: gestes[gesture], destructive: ACTIONS_DESTRUCTIVES.has(cle) });
    })
    // Where nobody can write, there is no answering either.
    .filter(({ geste }) => geste);
  return (
    <MenuSouleve
      {...menu}
      actions={actions}
      ancrage={etat.isOwnMessage ? 'droite' : 'gauche'}
      pastille={pastilleOfferte(etat, pill !== null) ? pill : null}
      testID={TEST_ID}
    />
  );
}
