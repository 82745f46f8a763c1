import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { auFinDeSession } from '#/core/session/purge';
import { searchEvents } from '#/features/events/api/eventsApi';
import type { Event } from '#/features/events/event';

let lastList: Event[] | null = null;
let running: Promise<Event[]> | null = null;

async function load(): Promise<Event[]> {
  const session = generationDeSession();
  const { data } = await searchEvents({ status: 'OPEN', limit: 100 });
  const open = data.filter(({ status }) => status === 'OPEN');
  // Events name the friends of the member who asked.
  if (sessionToujours(session)) lastList = open;
  return open;
}

/** The open events for a picker. Those who ask at the same time share one request. */
export function chargerEvenementsOuverts(): Promise<Event[]> {
  if (running) return running;
  const started = load();
  running = started;
  const end = () => {
    if (running === started) running = null;
  };
  started.then(end, end);
  return started;
}

/** What the last load gave, to be shown at once. */
export const derniereListeOuverte = () => lastList;

export function prechargerEvenementsOuverts() {
  if (!lastList && !running) chargerEvenementsOuverts().catch(() => {});
}

export function __reinitialiserEvenementsOuverts() {
  lastList = null;
  running = null;
}

auFinDeSession(__reinitialiserEvenementsOuverts);
