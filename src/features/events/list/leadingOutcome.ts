import type { TFunction } from 'i18next';
import { formatPct } from '#/core/format/amounts';
import type { Event } from '#/features/events/event';
import { issuesAffichees, tientEnColonne, triParPart } from '#/features/events/model/outcomesShown';

/** The outcome with the largest share; null while nothing is staked. */
export function enTete(event: Event) {
  const [issue, suivante] = triParPart(issuesAffichees(event));
  if (!issue || issue.part === null) return null;
  return { issue, part: issue.part, egalite: suivante?.part === issue.part };
}

/** The leader's name, where it is too long to stand under its share. */
export function issueLongueEnTete(event: Event): string | null {
  const leader = enTete(event);
  if (!leader || leader.egalite || tientEnColonne(leader.issue.libelle)) return null;
  return leader.issue.libelle;
}

export function partLue(event: Event, t: TFunction): string {
  const leader = enTete(event);
  if (!leader) return t('refonte.issue.aucunPari');
  const part = formatPct(leader.part);
  return leader.egalite
    ? t('refonte.evenements.egaliteLue', { part })
    : t('refonte.evenements.enTeteLue', { issue: leader.issue.libelle, part });
}
