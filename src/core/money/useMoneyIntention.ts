import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useStore } from '#/core/createStore';
import { createMoneyIntention, type MoneyKind, type OutcomeListener } from './moneyIntention';

interface Sheet<Asked, Answer, Reason> {
  /** What the sheet is open for; null while it is closed. Each new subject or opening is a new intention. */
  subject: string | null;
  /** Why what was reviewed can't be done as things stand now. While there is a reason, nothing is sent. */
  contradiction?: (asked: Asked) => Reason | null;
  /** That of the press, also when the sheet is long gone. Never called once the session has ended. */
  onOutcome?: OutcomeListener<Asked, Answer>;
}

/** The money intention of a sheet. A closed sheet keeps what it showed, for as long as it slides away. */
export function useMoneyIntention<Asked extends object, Answer, Reason = never>(
  kind: MoneyKind<Asked, Answer>,
  { subject, contradiction: contradict, onOutcome }: Sheet<Asked, Answer, Reason>,
) {
  const client = useQueryClient();
  const [held, setHeld] = useState(() => ({ subject, intention: createMoneyIntention(kind, client) }));
  if (held.subject !== subject) {
    setHeld({ subject, intention: subject === null ? held.intention : createMoneyIntention(kind, client) });
  }
  const { intention } = held;
  const isOpen = subject !== null;
  useEffect(() => (isOpen ? intention.show() : undefined), [intention, isOpen]);

  const state = useStore(intention.state);
  const { asked, isSending, outcome } = state;
  // Once the request has left, a lower balance or a side that is held may be its own doing.
  const hasLeft = isSending || outcome?.type === 'done' || outcome?.type === 'unknown';
  const contradiction = asked && !hasLeft ? (contradict?.(asked) ?? null) : null;

  return {
    ...state,
    contradiction,
    review: intention.review,
    /** Sends what was reviewed, or tries it again. */
    confirm: () => {
      if (contradiction === null && isOpen) void intention.send(onOutcome);
    },
    /** For a sheet without a review: the press freezes what it shows, and sends it. */
    submit: (shown: Asked) => {
      if (!isOpen) return;
      intention.review(shown);
      void intention.send(onOutcome);
    },
  };
}
