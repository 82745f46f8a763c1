import type { TFunction } from 'i18next';

export const CHAMPS_DE_TRI = ['date', 'amount', 'potential'] as const;

export interface TriZarnel {
  field: (typeof CHAMPS_DE_TRI)[number];
  direction: 'asc' | 'desc';
}

export const TRI_PAR_DEFAUT: TriZarnel = { field: 'date', direction: 'desc' };

/** A second press on the same field turns the order round. */
export const triApresAppui = (tri: TriZarnel, field: TriZarnel['field']): TriZarnel => ({
  field,
  direction: tri.field === field && tri.direction === 'desc' ? 'asc' : 'desc',
});

export const sensEnMots = (t: TFunction, { field, direction }: TriZarnel) =>
  t(`refonteV2.mesParis.tri.${field === 'date' ? 'date' : 'montant'}${direction === 'desc' ? 'Desc' : 'Asc'}`);
