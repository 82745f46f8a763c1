import type { TFunction } from 'i18next';
import { HEURE, JOUR } from '#/core/format/dates';
import { formatEcheance } from '#/core/format/deadlines';
import { getEventCategoryKey, libelleCategorie } from '#/features/events/categories';
import type { Event } from '#/features/events/event';
import { echeanceOuverte } from '#/features/events/model/bettingWindow';
import { joursDepuisOuverture } from '#/features/events/model/openings';
import type { Challenge } from '#/features/social/challenges/challenge';
import { i18n } from '#/i18n/i18n';

/** Between one and two days the hours still count. */
export function echeanceDeCarte(iso: string | null | undefined, maintenant: number): string | null {
  const echeance = formatEcheance(iso, maintenant);
  if (!iso || !echeance || echeance.passee) return null;
  const apresUnJour = Date.parse(iso) - maintenant - JOUR;
  if (apresUnJour < 0 || apresUnJour >= JOUR) return echeance.court;
  return i18n.t('refonte.echeance.uneJourHeures', { heures: String(Math.floor(apresUnJour / HEURE)).padStart(2, '0') });
}

export function metaCourte(event: Event, t: TFunction, maintenant: number): string {
  const echeance = formatEcheance(echeanceOuverte(event, maintenant), maintenant);
  const categorie = libelleCategorie(getEventCategoryKey(event.category, event.subcategory, event.thematic), t);
  return joindre([categorie, echeance?.court]);
}

export function libelleOuverture({ opensAt, createdAt }: Event, t: TFunction, maintenant: number): string | null {
  const jours = joursDepuisOuverture(opensAt ?? createdAt, maintenant);
  if (jours === null) return null;
  if (jours === 0) return t('refonte.accueil.ouvertAujourdhui');
  return jours === 1 ? t('refonte.accueil.ouvertHier') : t('refonte.accueil.ouvertIlYA', { count: jours });
}

/** The challenger's side, and the one left to the member. */
export function issuesDuDefi({ issue, issueLabel, event }: Challenge & { issueLabel?: string | null }) {
  const [sienne, enFace] = issue === 'A' ? [event?.issueA, event?.issueB] : [event?.issueB, event?.issueA];
  return { sienne: issueLabel || sienne || issue, enFace: ((issue === 'A' || issue === 'B') && enFace) || null };
}

export const joindre = (morceaux: readonly (string | false | null | undefined)[], entre = ' · ') =>
  morceaux.filter(Boolean).join(entre);
