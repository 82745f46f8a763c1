import { useQueryClient } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { formatPct } from '#/core/format/amounts';
import { toast } from '#/core/toast';
import { partPour } from './partPour';
import { sentimentQuery, useCreatePrediction } from './predictionQueries';

/** Predicts an outcome of an event, and tells the member what came of it. */
export function usePronostiquer() {
  const { t } = useTranslation();
  const client = useQueryClient();
  const { mutate, isPending } = useCreatePrediction();

  const pronostiquer = (eventId: string, issue: string) => {
    if (isPending) return;
    // Read before the member's own voice is counted: the toast says what the others think.
    const part = partPour(client.getQueryData(sentimentQuery(eventId).queryKey), issue);
    mutate(
      { eventId, issue },
      {
        onSuccess: ({ pointsEarned: points }) =>
          toast.success(
            part === null
              ? t('eventDetail.predictionDone', { count: points, points })
              : t('eventDetail.predictionDoneShare', { count: points, points, pct: formatPct(part) }),
          ),
        onError: ({ message }) => toast.error(message || t('eventDetail.predictionError')),
      },
    );
  };
  return { pronostiquer, enCours: isPending };
}
