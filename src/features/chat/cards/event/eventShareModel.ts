import type { TFunction } from 'i18next';
import { formatPct } from '#/core/format/amounts';
import { formatEcheance } from '#/core/format/deadlines';
import { getEventCategoryKey, libelleCategorie } from '#/features/events/categories';
import type { Event } from '#/features/events/event';
import { parisFermes } from '#/features/events/model/bettingWindow';
import { issuesAffichees, triParPart } from '#/features/events/model/outcomesShown';

/** The category, once the live event is known, and the time left to bet while bets are open. */
export function ligneMeta(live: Event | undefined, echeanceIso: string | undefined, maintenant: number, t: TFunction) {
  const echeance = parisFermes(live, maintenant) ? null : formatEcheance(echeanceIso, maintenant);
  const categorie = live && libelleCategorie(getEventCategoryKey(live.category, live.subcategory, live.thematic), t);
  return [categorie, echeance && !echeance.passee && echeance.court].filter(Boolean).join(' · ');
}

/** Both sides in their order, or the two that lead among more. */
export function issuesEnTete(live: Event | undefined) {
  const issues = live ? issuesAffichees(live) : [];
  const deux = issues.length > 2 ? triParPart(issues).slice(0, 2) : issues;
  return deux.map(({ libelle, part }) => ({ libelle, part: part === null ? null : formatPct(part) }));
}
