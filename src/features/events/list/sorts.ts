import type { EventFilters } from '#/features/events/api/eventsApi';

/** In the order of display. */
export const ORDRE_DES_TRIS = ['populaires', 'finProche', 'plusDeParis', 'recents'] as const;

export type TriDesEvenements = (typeof ORDRE_DES_TRIS)[number];

export const TRIS = {
  populaires: { sortBy: 'popularity', order: 'desc' },
  finProche: { sortBy: 'closesAt', order: 'asc' },
  plusDeParis: { sortBy: 'totalBets', order: 'desc' },
  recents: { sortBy: 'createdAt', order: 'desc' },
} as const satisfies Record<TriDesEvenements, Pick<EventFilters, 'sortBy' | 'order'>>;
