import { useTranslation } from 'react-i18next';
import { DisputeModal } from '#/features/betting/dispute/DisputeModal';
import { useContester } from '#/features/betting/dispute/useContester';
import type { Bet } from '#/features/betting/rules/bet';

interface ContestationDuPariProps {
  bet: Bet;
  visible: boolean;
  onClose: () => void;
}

export function ContestationDuPari({ bet, visible, onClose }: ContestationDuPariProps) {
  const { t } = useTranslation();
  const eventId = bet.event?.id || bet.eventId;
  return (
    <DisputeModal
      eventId={eventId}
      eventTitle={bet.event?.title || t('bets.event')}
      onClose={onClose}
      onSubmit={useContester(eventId)}
      resolvedAt={bet.resolvedAt || bet.event?.resolvedAt || ''}
      visible={visible}
    />
  );
}
