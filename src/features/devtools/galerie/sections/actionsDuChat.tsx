import { useTranslation } from 'react-i18next';
import { useV2Palette } from '#/design/theme/useTheme';
import { construireActionsRapides } from '#/features/chat/direct/quickActions';
import type { Message } from '#/features/chat/messages/message';
import { RangeesActionsChat } from '#/features/chat/thread/actionsPanel/RangeesActionsChat';
import { EarlierFailureBar } from '#/features/chat/thread/EarlierFailureBar';

const FAILED: Message = { id: 'galerie', senderId: 'moi', content: 'À ce soir', createdAt: '', status: 'failed' };
const rien = () => {};

function Exemples() {
  const { t } = useTranslation();
  const actions = construireActionsRapides(useV2Palette(), t);
  return (
    <>
      <RangeesActionsChat actions={actions} apparenceV2 onAction={rien} />
      <RangeesActionsChat actions={actions} onAction={rien} />
      <EarlierFailureBar message={FAILED} onRenvoyer={rien} onSupprimer={rien} />
    </>
  );
}

export const actionsDuChat = {
  titre: 'Les actions d’une discussion',
  recette: 'Le panneau dans ses deux dessins, et la première barre d’échec',
  Exemples,
};
