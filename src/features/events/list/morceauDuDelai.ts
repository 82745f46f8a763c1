import type { Event } from '#/features/events/event';
import { echeanceDesParis } from '#/features/events/model/bettingWindow';
import { estEcheanceUrgente } from '#/ui/controls/estEcheanceUrgente';
import type { Morceau } from '#/ui/text/LigneMeta';

/** The deadline inside a meta line, as `delai` writes it. Within the last day it stands out. */
export const morceauDuDelai = (event: Event, delai: string, maintenant: number, urgence: string): Morceau =>
  estEcheanceUrgente(echeanceDesParis(event) ?? '', maintenant)
    ? { fort: delai, typo: 'metaGras', couleur: urgence }
    : delai;
