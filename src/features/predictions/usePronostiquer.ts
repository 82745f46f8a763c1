import { useTranslation } from 'react-i18next';
import { formatPct } from '#/core/format/amounts';
import { toast } from '#/core/toast';
import { useCreatePrediction, useEventSentiment } from './freePredictions';
import { partPour } from './partPour';

/** Predicts an outcome of an event, and tells the member what came of it. */
export function usePronostiquer(eventId: string) {
  const { t } = useTranslation();
  const { data: sentiment } = useEventSentiment(eventId);
  const { mutate, isPending } = useCreatePrediction();

  const pronostiquer = (issue: string) => {
    if (isPending) return;
    // As it was before the member's own voice was counted.
    const part = partPour(sentiment, issue);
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
