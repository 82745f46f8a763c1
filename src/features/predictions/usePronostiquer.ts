import { useQueryClient } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { fieldsOf } from '#/core/api/servedRows';
import { formatPct } from '#/core/format/amounts';
import { toast } from '#/core/toast';
import { useSingleFlight } from '#/core/useSingleFlight';
import { partPour } from './partPour';
import { sentimentQuery, useCreatePrediction } from './predictionQueries';
import { entierOuNull } from './readAnswers';

/** Predicts an outcome of an event, and tells the member what came of it, wherever they are by then. */
export function usePronostiquer() {
  const { t } = useTranslation();
  const client = useQueryClient();
  const { mutateAsync } = useCreatePrediction();
  const { isRunning, run } = useSingleFlight();

  const direLesPoints = (points: number | null, part: number | null) => {
    if (points === null) return t('refonte.pronostics.envoye');
    return part === null
      ? t('eventDetail.predictionDone', { count: points, points })
      : t('eventDetail.predictionDoneShare', { count: points, points, pct: formatPct(part) });
  };

  const pronostiquer = (eventId: string, issue: string) =>
    run(async () => {
      // Read before the member's own voice is counted: the toast says what the others think.
      const part = partPour(client.getQueryData(sentimentQuery(eventId).queryKey), issue);
      // A failure has been told by then.
      const prediction = await mutateAsync({ eventId, issue }).catch(() => null);
      if (prediction) toast.success(direLesPoints(entierOuNull(fieldsOf(prediction).pointsEarned), part));
    });
  return { pronostiquer, enCours: isRunning };
}
