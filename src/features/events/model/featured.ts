import type { Event } from '#/features/events/event';
import { getEventVolume } from '#/features/events/eventFigures';

export type EtiquetteDeUne = 'aLaUne' | 'lePlusMise' | 'populaire';

export interface Une {
  evenements: Event[];
  /** By event id. */
  etiquettes: Map<string, EtiquetteDeUne>;
}

export const UNE_MAX = 4;

export const volume = getEventVolume;

/** The server's own choice first, then the most staked. */
export function choisirUne(events: readonly Event[], featured: readonly Event[] = []): Une {
  const evenements: Event[] = [];
  const etiquettes: Une['etiquettes'] = new Map();
  const add = (event: Event, label: EtiquetteDeUne) => {
    if (evenements.length >= UNE_MAX || etiquettes.has(event.id)) return;
    evenements.push(event);
    etiquettes.set(event.id, label);
  };
  for (const event of featured) add(event, 'aLaUne');
  const byVolume = events.map((event) => ({ event, staked: volume(event) })).sort((a, b) => b.staked - a.staked);
  for (const [place, { event }] of byVolume.entries()) add(event, place === 0 ? 'lePlusMise' : 'populaire');
  return { evenements, etiquettes };
}
