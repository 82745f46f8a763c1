import type { TFunction } from 'i18next';
import { formatNombre, formatZuv } from '#/core/format/amounts';
import { formatJour } from '#/core/format/dates';
import type { EtatDuHeros } from '#/features/event-detail/hero/PuceEtat';
import { getEventCategoryKey, libelleCategorie, libelleSousCategorie } from '#/features/events/categories';
import type { Event } from '#/features/events/event';
import { getEventUniqueBettors, getEventVolume } from '#/features/events/eventFigures';
import { libelleIssueGagnante } from '#/features/events/eventOutcomes';
import { echeanceDesParis } from '#/features/events/model/bettingWindow';

export function etatDuHeros(event: Event, ouvert: boolean): EtatDuHeros {
  if (event.status === 'RESOLVED') return { type: 'resolu', gagnant: libelleIssueGagnante(event) };
  if (event.status === 'CANCELLED') return { type: 'annule' };
  return ouvert ? { type: 'ouvert', echeanceIso: echeanceDesParis(event) } : { type: 'ferme' };
}

/** The narrowest word that the event has for its subject. */
export function categorieDuHeros({ category, subcategory, thematic }: Event, t: TFunction): string {
  const precise = subcategory && libelleSousCategorie(subcategory, t);
  // An unknown subject has no label, only its slug.
  if (precise && precise !== subcategory) return precise;
  return libelleCategorie(getEventCategoryKey(category, subcategory, thematic), t);
}

/** How much is at stake, and for how many. */
export function ligneDuHeros(event: Event, total: number, t: TFunction): string {
  const staked = total || getEventVolume(event);
  if (staked <= 0) return t('eventDetail.noStake');
  const montant = formatZuv(staked);
  const bettors = getEventUniqueBettors(event);
  return bettors ? t('eventDetail.staked', { count: bettors, n: formatNombre(bettors), montant }) : montant;
}

/** What a page without bets to place has to say first; null for an open event, or one with its result. */
export function nouvelleDeLEvenement(event: Event, ouvert: boolean, t: TFunction): string | null {
  if (event.status === 'CANCELLED') return t('eventDetail.cancelledText');
  if (ouvert || event.status === 'RESOLVED') return null;
  if (event.inPoolPhase || event.status === 'POOL_PHASE') return t('eventDetail.poolText');
  const date = formatJour(event.resultAvailableAt);
  return date ? t('eventDetail.closedText', { date }) : t('eventDetail.closedTextUndated');
}
