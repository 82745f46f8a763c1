import { useQueryClient } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { DisputeModal } from '#/features/betting/dispute/DisputeModal';
import type { Bet } from '#/features/betting/rules/bet';
import { contesterPari } from './contester';

interface ContestationDuPariProps {
  bet: Bet;
  visible: boolean;
  onClose: () => void;
}

export function ContestationDuPari({ bet, visible, onClose }: ContestationDuPariProps) {
  const { t } = useTranslation();
  const client = useQueryClient();
  return (
    <DisputeModal
      eventTitle={bet.event?.title || t('bets.event')}
      onClose={onClose}
      onSubmit={(reason, evidenceUrl) => contesterPari(client, bet, reason, evidenceUrl)}
      resolvedAt={bet.resolvedAt || bet.event?.resolvedAt || ''}
      visible={visible}
    />
  );
}
