import type { TFunction } from 'i18next';
import type { ObsidianPalette } from '#/design/palette/obsidian';
import { aplatsDActionsChat } from '#/features/chat/thread/actionsPanel/panelMeasures';
import type { ChatAction } from '#/features/chat/thread/actionsPanel/RangeesActionsChat';

export function getChatActions(palette: ObsidianPalette) {
  const { principale, neutre } = aplatsDActionsChat(palette);
  return [
    {
      id: 'challenge',
      icon: 'flash',
      couleur: principale,
      titre: 'directChat.actionChallenge',
      sousTitre: 'directChat.actionChallengeAide',
    },
    {
      id: 'share_event',
      icon: 'calendar-days-outline',
      couleur: neutre,
      titre: 'directChat.actionEvent',
      sousTitre: 'groups.actionEventAide',
    },
  ] as const;
}

export const construireActionsRapides = (palette: ObsidianPalette, t: TFunction): ChatAction[] =>
  getChatActions(palette).map((action) => ({ ...action, titre: t(action.titre), sousTitre: t(action.sousTitre) }));
