import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from '#/core/toast';
import { useReactToStatus, useRemoveStatusReaction } from '#/features/status/statusQueries';

/** The member's reactions since the viewer was opened: the server doesn't tell earlier ones. */
export function useReactions(statusId: string) {
  const { t } = useTranslation();
  const [miennes, setMiennes] = useState<Record<string, string | undefined>>({});
  const poser = useReactToStatus();
  const retirer = useRemoveStatusReaction();
  const mienne = miennes[statusId];
  const montrer = (emoji: string | undefined) => setMiennes((toutes) => ({ ...toutes, [statusId]: emoji }));

  /** The same one again takes it back. */
  function reagir(emoji: string) {
    if (poser.isPending || retirer.isPending) return;
    const reprise = emoji === mienne;
    montrer(reprise ? undefined : emoji);
    (reprise ? retirer.mutateAsync(statusId) : poser.mutateAsync({ statusId, emoji })).catch(() => {
      montrer(mienne);
      toast.error(t('status.viewer.reactionFailed'));
    });
  }
  return { mienne, reagir };
}
