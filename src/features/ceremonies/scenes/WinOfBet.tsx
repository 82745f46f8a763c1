import { useQuery } from '@tanstack/react-query';
import { useAuth } from '#/features/auth/useAuth';
import { betQuery } from '#/features/betting/queries/betQueries';
import type { Bet } from '#/features/betting/rules/bet';
import type { Win } from '#/features/ceremonies/queue/records';
import type { Event } from '#/features/events/event';
import { binaryIssueLabel, nommerIssue } from '#/features/events/eventOutcomes';
import { WinRevealCeremony } from './WinRevealCeremony';

const sideOf = ({ event, issue }: Bet) =>
  nommerIssue(event as Event | undefined, issue, (side) => binaryIssueLabel(side, event?.issueA, event?.issueB));

/** The reveal of a win, with the event and the stake where the server has named the bet. */
export function WinOfBet({ win: { winAmount, xpGained, betId }, onDismiss }: { win: Win; onDismiss: () => void }) {
  const { user } = useAuth();
  const { data: bet } = useQuery({ ...betQuery(betId ?? ''), enabled: Boolean(betId) });
  return (
    <WinRevealCeremony
      amount={bet && bet.amount - (bet.amountRefunded ?? 0)}
      eventTitle={bet?.event?.title}
      issue={bet && sideOf(bet)}
      onDismiss={onDismiss}
      outcome="WON"
      username={user?.username}
      visible
      winAmount={winAmount}
      xpGained={xpGained}
    />
  );
}
