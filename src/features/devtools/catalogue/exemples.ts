import { HEURE, JOUR, MINUTE } from '#/core/format/dates';

/** What pressing a sample does. */
export const rien = () => {};

export const dans = (ms: number) => new Date(Date.now() + ms).toISOString();

export const ECHEANCES = { minutes: 24 * MINUTE, heures: 3 * HEURE + 12 * MINUTE, jours: 4 * JOUR, passee: -HEURE };

export const MEMBRES = [
  { id: 'exemple-awa', pseudo: 'Awa' },
  { id: 'exemple-karim', pseudo: 'Karim' },
  { id: 'exemple-ines', pseudo: 'Inès' },
];

/** As many generated avatars as the kit has moods. */
export const AVATARS = Array.from({ length: 7 }, (_, place) => `exemple-${place}`);
