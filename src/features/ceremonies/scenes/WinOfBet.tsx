import { useAuth } from '#/features/auth/useAuth';
import type { Bet } from '#/features/betting/rules/bet';
import type { Win } from '#/features/ceremonies/queue/records';
import type { Event } from '#/features/events/event';
import { binaryIssueLabel, nommerIssue } from '#/features/events/eventOutcomes';
import { WinRevealCeremony } from './WinRevealCeremony';

const sideOf = ({ event, issue }: Bet) =>
  nommerIssue(event as Event | undefined, issue, (side) => binaryIssueLabel(side, event?.issueA, event?.issueB));

/** The reveal of a win, with the event and the stake where it is known which bet brought it. */
export function WinOfBet({ win: { winAmount, xpGained, bet }, onDismiss }: { win: Win; onDismiss: () => void }) {
  const { user } = useAuth();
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
