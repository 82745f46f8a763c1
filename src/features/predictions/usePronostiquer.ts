import { useCreatePrediction } from './predictionQueries';

/** Predicts an outcome of an event. */
export function usePronostiquer() {
  const { mutate, isPending } = useCreatePrediction();
  return { pronostiquer: (eventId: string, issue: string) => mutate({ eventId, issue }), enCours: isPending };
}
