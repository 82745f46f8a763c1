import type { TFunction } from 'i18next';
import { formatPct, formatZuv } from '#/core/format/amounts';
import { getEventCategoryKey, libelleCategorie } from '#/features/events/categories';
import type { Event } from '#/features/events/event';
import { getEventVolume } from '#/features/events/eventFigures';
import { issuesAffichees } from '#/features/events/model/outcomesShown';

/** The category of a klash's event, what is staked on it, and the share of the poster's side. */
export function metaEvenement(evenement: Event | null | undefined, issue: string, t: TFunction): string | null {
  if (!evenement) return null;
  const { category, subcategory, thematic } = evenement;
  const volume = getEventVolume(evenement);
  const camp = issuesAffichees(evenement).find(({ code }) => code === issue);
  const parties = [
    (category || subcategory || thematic) && libelleCategorie(getEventCategoryKey(category, subcategory, thematic), t),
    volume > 0 && t('refonteV2.accueil.zuvMises', { montant: formatZuv(volume, { unite: false }) }),
    camp &&
      camp.part !== null &&
      t('refonteV2.detailKlash.partDuCamp', { camp: camp.libelle, part: formatPct(camp.part) }),
  ];
  return parties.filter(Boolean).join(' · ') || null;
}
