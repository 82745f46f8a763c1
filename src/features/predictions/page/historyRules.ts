import { instantDe, JOUR } from '#/core/format/dates';
import type { Event } from '#/features/events/event';
import { echeanceDesParis, parisOuverts } from '#/features/events/model/bettingWindow';
import type { Prediction } from '#/features/predictions/records';

export type EtatDePronostic = 'juste' | 'faux' | 'annule' | 'attente';

export const FENETRE_REGULARITE_JOURS = 30;

const ETATS = new Map<unknown, EtatDePronostic>([
  ['CORRECT', 'juste'],
  ['INCORRECT', 'faux'],
  ['CANCELLED', 'annule'],
]);

type Resultat = Pick<Prediction, 'result'>;
type Creation = Pick<Prediction, 'createdAt'>;

export const etatDuPronostic = ({ result }: Resultat) => ETATS.get(result) ?? 'attente';

/** The latest ones that weren't cancelled, oldest first. */
export const friseDesDerniers = <P extends Resultat & Creation>(pronostics: readonly P[], n: number) =>
  pronostics
    .filter((pronostic) => etatDuPronostic(pronostic) !== 'annule')
    .sort((one, other) => Date.parse(other.createdAt) - Date.parse(one.createdAt) || 0)
    .slice(0, n)
    .reverse();

export function bilanDeLaFrise(pronostics: readonly Resultat[]) {
  const compte = (etat: EtatDePronostic) => pronostics.filter((one) => etatDuPronostic(one) === etat).length;
  return { justes: compte('juste'), faux: compte('faux'), enAttente: compte('attente') };
}

/** Days with a prediction in the window. Only a lower bound while older predictions may still lie inside it. */
export function joursActifs(pronostics: readonly Creation[], maintenant: number, ilEnReste: boolean) {
  const debut = maintenant - FENETRE_REGULARITE_JOURS * JOUR;
  const instants = pronostics.flatMap(({ createdAt }) => instantDe(createdAt) ?? []);
  const dedans = instants.filter((instant) => instant >= debut && instant <= maintenant);
  return {
    jours: new Set(dedans.map((instant) => new Date(instant).toDateString())).size,
    auMoins: ilEnReste && instants.length > 0 && instants.every((instant) => instant >= debut),
  };
}

// Not Infinity: two events without a deadline would be NaN apart.
const echeance = (event: Event) => instantDe(echeanceDesParis(event)) ?? Number.MAX_SAFE_INTEGER;

/** Open events that the member hasn't predicted, those that close first in front. */
export const aPronostiquer = (events: readonly Event[], faits: ReadonlySet<string>, maintenant: number, n: number) =>
  events
    .filter(({ id, status }) => !faits.has(id) && String(status ?? '').toUpperCase() === 'OPEN')
    .filter((event) => parisOuverts(event, maintenant))
    .sort((one, other) => echeance(one) - echeance(other))
    .slice(0, n);
