import type { TFunction } from 'i18next';
import { formatZuv } from '#/core/format/amounts';
import { type Echeance, formatEcheance } from '#/core/format/deadlines';
import { getEventCategoryKey, libelleCategorie } from '#/features/events/categories';
import type { Event } from '#/features/events/event';
import { i18n } from '#/i18n/i18n';
import { echeanceOuverte } from './bettingWindow';
import { volume } from './featured';
import { issuesAffichees } from './outcomesShown';

interface MetaEnMorceaux {
  avant: string;
  /** Null once bets are closed. */
  echeance: Echeance | null;
  apres: string;
}

interface Options {
  fermee?: boolean;
}

const POINT = ' · ';
const joined = (pieces: readonly (string | undefined)[], separator: string) => pieces.filter(Boolean).join(separator);

const connues = new WeakMap<Event, { pour: string; meta: MetaEnMorceaux }>();

/** What stands under a title, kept for each event. The deadline comes apart, so that a card can stress it. */
export function metaEvenementEnMorceaux(event: Event, t: TFunction, now: number, { fermee = false }: Options = {}) {
  const pour = `${i18n.language} ${now} ${fermee}`;
  const connue = connues.get(event);
  if (connue?.pour === pour) return connue.meta;
  const meta = morceauxDe(event, t, now, fermee);
  connues.set(event, { pour, meta });
  return meta;
}

function morceauxDe(event: Event, t: TFunction, now: number, fermee: boolean): MetaEnMorceaux {
  const { category, subcategory, thematic } = event;
  const outcomes = issuesAffichees(event).length;
  const staked = volume(event);
  const echeance = fermee ? null : formatEcheance(echeanceOuverte(event, now), now);
  return {
    avant: joined(
      [
        libelleCategorie(getEventCategoryKey(category, subcategory, thematic), t),
        outcomes > 2 ? t('refonte.accueil.nIssues', { count: outcomes }) : '',
        fermee ? t('refonte.evenements.parisFermes') : '',
      ],
      POINT,
    ),
    echeance,
    apres: staked > 0 ? formatZuv(staked) : '',
  };
}

type MetaArguments = Parameters<typeof metaEvenementEnMorceaux>;

export function metaEvenement(...given: MetaArguments): string {
  const { avant, echeance, apres } = metaEvenementEnMorceaux(...given);
  return joined([avant, echeance?.court, apres], POINT);
}

/** The same for the ear. */
export function metaEvenementLue(...given: MetaArguments): string {
  const { avant, echeance, apres } = metaEvenementEnMorceaux(...given);
  return joined([...avant.split(POINT), echeance?.lecteur, apres], ', ');
}
