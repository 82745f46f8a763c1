import type { EtatDuPronostic, IssueDePronostic } from '#/features/event-detail/prediction/predictionState';
import type { Event } from '#/features/events/event';
import { codeGagnant } from '#/features/events/eventOutcomes';
import type { IssueDuDetail } from '#/features/events/queries/useMarche';
import { partPour } from '#/features/predictions/partPour';
import { useComptePronostics, useEventSentiment } from '#/features/predictions/predictionQueries';
import { useMyTier } from '#/features/predictions/tierQueries';
import { nomDePalier } from '#/features/predictions/tierReading';
import { usePronostiquer } from '#/features/predictions/usePronostiquer';
import { estRegle } from './useMesParis';

/** The member's free prediction. No state when there is nothing to predict and nothing was. */
export function usePronostic(event: Event, issuesDuMarche: readonly IssueDuDetail[], ouvert: boolean) {
  const { data: sentiment, isError, isLoading, refetch } = useEventSentiment(event.id);
  const { data: progres } = useMyTier();
  const { pronostiquer, enCours } = usePronostiquer();
  const onPronostiquer = (code: string) => pronostiquer(event.id, code);
  const regle = estRegle(event);
  const gagnant = codeGagnant(event);
  const fait = sentiment?.userPrediction ?? null;
  const compte = { enabled: regle && fait !== null };
  const justes = useComptePronostics('CORRECT', compte).data;
  const faux = useComptePronostics('INCORRECT', compte).data;

  const issues = issuesDuMarche.map(
    ({ code, label, iconUrl }): IssueDePronostic => ({
      code,
      libelle: label,
      part: partPour(sentiment, code),
      iconUrl,
    }),
  );
  const issue = issues.find(({ code }) => code === fait);

  const etat = (): EtatDuPronostic | null => {
    if (event.status === 'CANCELLED') return null;
    if (issue) {
      return regle && gagnant ? { type: 'resolu', issue, juste: gagnant === fait } : { type: 'fait', issue };
    }
    // A choice is only offered to a member who surely hasn't made one.
    return sentiment && ouvert && issues.length > 1 ? { type: 'avant', issues, enCours, onPronostiquer } : null;
  };
  const suivant = progres?.nextTier;
  return {
    etat: etat(),
    relire: isError && !isLoading && !sentiment && ouvert ? () => void refetch() : null,
    palier: progres && {
      points: Math.max(0, Math.round(progres.score)),
      suivant: suivant && { seuil: suivant.minScore, nom: nomDePalier(suivant.name) },
    },
    justes: justes === undefined || faux === undefined ? null : { justes, total: justes + faux },
  };
}
