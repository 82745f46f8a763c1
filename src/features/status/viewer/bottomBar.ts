import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { GEOMETRIE_STATUT } from '#/features/status/kit/geometry';

/** The row under the card, whoever's status it is. */
export const BARRE_DU_BAS = {
  minHeight: GEOMETRIE_STATUT.barreLecteur,
  flexDirection: 'row',
  alignItems: 'flex-end',
  gap: ESPACES_V2.m,
  paddingHorizontal: MESURES_V2.marge,
  paddingBottom: ESPACES_V2.xs,
} as const;
