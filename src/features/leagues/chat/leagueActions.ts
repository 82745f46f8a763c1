import type { TFunction } from 'i18next';
import type { ObsidianPalette } from '#/design/palette/obsidian';
import { aplatsDActionsChat } from '#/features/chat/thread/actionsPanel/panelMeasures';
import type { ChatAction } from '#/features/chat/thread/actionsPanel/RangeesActionsChat';

export function construireActionsLigue(palette: ObsidianPalette, t: TFunction, peutDefier: boolean): ChatAction[] {
  const { principale, neutre } = aplatsDActionsChat(palette);
  const challenge = {
    id: 'challenge',
    icon: 'flash',
    couleur: principale,
    titre: t('directChat.actionChallenge'),
    sousTitre: t('refonteV2.ligue.actionDefiAide'),
  };
  const share = {
    id: 'share_event',
    icon: 'calendar-days-outline',
    couleur: neutre,
    titre: t('groups.actionEvent'),
    sousTitre: t('refonteV2.ligue.actionEvenementAide'),
  };
  return peutDefier ? [challenge, share] : [share];
}
