import type { TFunction } from 'i18next';
import { serverNow } from '#/core/serverClock';
import type { RappelEvenementProps } from '#/features/betting/steps/blocks/RappelEvenement';
import { getEventCategoryKey, getEventIcon, libelleCategorie } from '#/features/events/categories';
import type { Event } from '#/features/events/event';
import { getEventThumbImage } from '#/features/events/eventFigures';
import { echeanceOuverte } from '#/features/events/model/bettingWindow';

export const rappelDe = (event: Event, t: TFunction): RappelEvenementProps => ({
  titre: event.title,
  imageUrl: getEventThumbImage(event),
  categorie: libelleCategorie(getEventCategoryKey(event.category, event.subcategory, event.thematic), t),
  icone: getEventIcon(event.category, event.subcategory, event.thematic),
  echeanceIso: echeanceOuverte(event, serverNow()),
});
