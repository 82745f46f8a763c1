import { useTranslation } from 'react-i18next';
import type { ChatMessageBubbleProps } from './bubbleProps';
import { LigneDeService } from './LigneDeService';
import { libelleDIssue } from './libelleDIssue';

/** A line that the app makes of what happens on the event. */
export function LigneDuFil({ message, libellesParIssue, issueALabel, issueBLabel }: ChatMessageBubbleProps) {
  const { t } = useTranslation();
  const pari = message._tickerData;
  if (!pari) return <LigneDeService>{message.content}</LigneDeService>;
  const issue = libelleDIssue(pari.issue, libellesParIssue, issueALabel, issueBLabel, t);
  return <LigneDeService>{t('eventDetail.chatBetTicker', { pseudo: pari.username, issue })}</LigneDeService>;
}
