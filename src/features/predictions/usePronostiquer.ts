import { useQueryClient } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { fieldsOf } from '#/core/api/servedRows';
import { formatPct } from '#/core/format/amounts';
import { useNetwork } from '#/core/network/NetworkProvider';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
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
  const { enLigne } = useNetwork();
  const { isRunning, run } = useSingleFlight();

  const direLesPoints = (points: number | null, part: number | null) => {
    if (points === null) return t('refonte.pronostics.envoye');
    return part === null
      ? t('eventDetail.predictionDone', { count: points, points })
      : t('eventDetail.predictionDoneShare', { count: points, points, pct: formatPct(part) });
  };

  const pronostiquer = (eventId: string, issue: string) => {
    // The toast of a failed request stays away while the connection is down.
    if (!enLigne) return toast.info(t('refonte.pronostics.ilFautUneConnexion'));
    run(() => {
      const session = generationDeSession();
      // Read before the member's own voice is counted: the toast says what the others think.
      const part = partPour(client.getQueryData(sentimentQuery(eventId).queryKey), issue);
      return mutateAsync({ eventId, issue }).then(
        (prediction) => {
          const points = entierOuNull(fieldsOf(prediction).pointsEarned);
          if (sessionToujours(session)) toast.success(direLesPoints(points, part));
        },
        ({ message }: Error) => {
          if (sessionToujours(session)) toast.error(message || t('eventDetail.predictionError'));
        },
      );
    });
  };
  return { pronostiquer, enCours: isRunning };
}
