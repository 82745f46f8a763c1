import { useQueryClient } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { formatPct } from '#/core/format/amounts';
import { toast } from '#/core/toast';
import { sentimentQuery, useCreatePrediction } from './freePredictions';
import { partPour } from './partPour';

/** Predicts an outcome of an event, and tells the member what came of it. */
export function usePronostiquer(eventId: string) {
  const { t } = useTranslation();
  const client = useQueryClient();
  const { mutate, isPending } = useCreatePrediction();

  const pronostiquer = (issue: string) => {
    if (isPending) return;
    mutate(
      { eventId, issue },
      {
        onSuccess: ({ pointsEarned: points }) => {
          const part = partPour(client.getQueryData(sentimentQuery(eventId).queryKey), issue);
          toast.success(
            part === null
              ? t('eventDetail.predictionDone', { count: points, points })
              : t('eventDetail.predictionDoneShare', { count: points, points, pct: formatPct(part) }),
          );
        },
        onError: ({ message }) => toast.error(message || t('eventDetail.predictionError')),
      },
    );
  };
  return { pronostiquer, enCours: isPending };
}
