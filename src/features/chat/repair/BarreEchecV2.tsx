import { useTranslation } from 'react-i18next';
import { getMessagePreview } from '#/features/chat/bubbles/messagePreview';
import type { Message } from '#/features/chat/messages/message';
import { LigneEchecV2 } from './LigneEchecV2';

interface BarreEchecProps {
  message: Message;
  onRenvoyer?: ((message: Message) => void) | undefined;
  onSupprimer?: ((message: Message) => void) | undefined;
}

/** The line below one message that didn't go out. */
export const BarreEchecV2 = ({ message, onRenvoyer, onSupprimer }: BarreEchecProps) => (
  <LigneEchecV2
    objet={getMessagePreview(message, useTranslation().t)}
    onRenvoyer={onRenvoyer && (() => onRenvoyer(message))}
    onSupprimer={onSupprimer && (() => onSupprimer(message))}
  />
);
