import { useState } from 'react';
import { useReactToStatus, useRemoveStatusReaction } from '#/features/status/statusMutations';

/** The member's reactions since the viewer was opened: the server doesn't tell earlier ones. */
export function useReactions(statusId: string) {
  const [miennes, setMiennes] = useState<Record<string, string | undefined>>({});
  const { mutateAsync: poser } = useReactToStatus();
  const { mutateAsync: retirer } = useRemoveStatusReaction();
  const mienne = miennes[statusId];
  const montrer = (emoji: string | undefined) => setMiennes((toutes) => ({ ...toutes, [statusId]: emoji }));

  /** The same one again takes it back. */
  function reagir(emoji: string) {
    const voulue = emoji === mienne ? undefined : emoji;
    montrer(voulue);
    (voulue ? poser({ statusId, emoji }) : retirer(statusId)).catch(() =>
      // A later choice stays.
      setMiennes((toutes) => (toutes[statusId] === voulue ? { ...toutes, [statusId]: mienne } : toutes)),
    );
  }
  return { mienne, reagir };
}
