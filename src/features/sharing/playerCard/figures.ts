/** A figure that nobody knows, which isn't the same as 0. */
export const INCONNU = '—';
