import type { TFunction } from 'i18next';
import { campPris } from '#/features/wall/cards/cardModel';
import type { Klash } from '#/features/wall/klash';

export interface CampsDonnes {
  campDuPosteur?: string | null | undefined;
  /** The side that the taker takes. */
  campAdverse?: string | null | undefined;
}

/** Where the taker's side has no name, it is named after the one it stands against. */
export function campsDuReleve(klash: Klash, { campDuPosteur, campAdverse }: CampsDonnes, t: TFunction) {
  const duPosteur = campDuPosteur || campPris(klash);
  const contre = duPosteur && t('refonte.klash.prise.contre', { camp: duPosteur });
  const camp = campAdverse || duPosteur || '';
  return {
    duPosteur,
    adverse: campAdverse || null,
    duReleveur: campAdverse || contre,
    libelleGain: t(campAdverse ? 'refonte.klash.prise.gainNet' : 'refonte.klash.prise.gainNetContre', { camp }),
    engage: (montant: string, nom: string) =>
      t(campAdverse ? 'refonte.klash.prise.engage' : 'refonte.klash.prise.engageContre', { montant, nom, camp }),
  };
}

export type CampsDuReleve = ReturnType<typeof campsDuReleve>;
