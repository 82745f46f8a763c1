/*
 * Shows the prediction components with fixed tiers and a fixed prediction, joined to one real
 * event taken from the events query. The event is optional throughout: without it the predict
 * button is left out, and the cards still render from the constants.
 */
import { View } from 'react-native';
import { MESURES_V2 } from '#/design/tokens/layout';
import { getEventOutcomes } from '#/features/events/eventOutcomes';
import { useEvents } from '#/features/events/queries/useEvents';
import { RappelPronostic } from '#/features/predictions/cards/RappelPronostic';
import {
  PredictButton,
  PredictionCard,
  PredictionTierBadge,
  PredictionTierList,
  PredictionTierProgress,
} from '#/features/predictions/index';

/**
 * The badge example sets a score of 870 in this tier: (870 - 750) / (1050 - 750) = 0.4, the
 * `progressRatio` it is given. Change one of these numbers and the others must follow.
 */
const PALIER = {
  level: 6,
  name: 'Sixième Sens',
  emoji: '✨',
  description: 'Tu vois venir.',
  minScore: 750,
  maxScore: 1049,
};
/**
 * Starts one point after the 1049 that ends `PALIER`; the null maximum leaves this tier open at
 * the top.
 */
const SUIVANT = { level: 7, name: 'Vent Arrière', emoji: '⛵', minScore: 1050, maxScore: null };
const PRONOSTIC = { id: 'p', eventId: '4f2a9c71', issue: 'A', pointsEarned: 25, createdAt: '2026-03-14T18:00:00Z' };

function Exemples() {
  // Undefined while the query has no data, or when no event has a truthy `issueA`.
  const event = useEvents().data?.find(({ issueA }) => issueA);
  return (
    <>
      {event ? <PredictButton eventId={event.id} outcomes={getEventOutcomes(event) ?? []} /> : null}
      <PredictionCard prediction={{ ...PRONOSTIC, event, result: 'CORRECT' }} />
      <PredictionCard prediction={{ ...PRONOSTIC, pointsEarned: 0, result: 'CANCELLED' }} />
      <RappelPronostic
        etiquette="Ton pronostic"
        imageUrl={event?.imageUrl}
        titre="La finale aux tirs au but ?"
        valeur="Oui"
      />
      <PredictionTierBadge size="medium" tier={PALIER} />
      <PredictionTierBadge nextTier={SUIVANT} progressRatio={0.4} score={870} tier={PALIER} />
      <PredictionTierProgress progressRatio={0.75} />
      <View style={{ marginHorizontal: -MESURES_V2.marge }}>
        <PredictionTierList currentLevel={6} tiers={[SUIVANT, PALIER]} />
      </View>
    </>
  );
}

export const pronostics = {
  titre: 'Pronostics',
  recette: 'PredictButton, PredictionCard, RappelPronostic, PredictionTierBadge',
  Exemples,
};
