import { createStore } from '#/core/createStore';
import { cleDeBrouillon, ecrireBrouillon, lireBrouillon } from '#/core/messages/drafts';
import { auFinDeSession } from '#/core/session/purge';
import type { EventChatMessage } from './eventChatMessage';
import { readMessages } from './readEventChat';

type Attente = ReadonlyMap<string, readonly EventChatMessage[]>;

/** What was said while the connection was down, by event. It outlives the chat's view, and the app. */
export const enAttenteParEvenement = createStore<Attente>(new Map());

// The next member would send it under their own name.
auFinDeSession(enAttenteParEvenement.reset);

const RIEN: readonly EventChatMessage[] = [];

export const enAttenteDe = (eventId: string | null | undefined, attentes = enAttenteParEvenement.read()) =>
  (eventId && attentes.get(eventId)) || RIEN;

const cleDe = (eventId: string) => cleDeBrouillon('attente', eventId);

function poser(eventId: string, liste: readonly EventChatMessage[]) {
  const next = new Map(enAttenteParEvenement.read());
  if (liste.length > 0) next.set(eventId, liste);
  else next.delete(eventId);
  enAttenteParEvenement.set(next);
  ecrireBrouillon(cleDe(eventId), liste.length > 0 ? JSON.stringify(liste) : '');
}

/** What waited when the app ended. */
export async function lireLAttente(eventId: string, memberId: string): Promise<readonly EventChatMessage[]> {
  try {
    const lus = readMessages(JSON.parse((await lireBrouillon(cleDe(eventId))) ?? '[]'));
    return lus.filter(({ id, user, _enAttente }) => user.id === memberId && _enAttente?.localId === id);
  } catch {
    return RIEN;
  }
}

/** They were said before whatever waits by now. */
export const remettreEnAttente = (eventId: string, repris: readonly EventChatMessage[]) =>
  poser(eventId, [...repris, ...enAttenteDe(eventId)]);

export const mettreEnAttente = (eventId: string, message: EventChatMessage) =>
  poser(eventId, [...enAttenteDe(eventId), message]);

/** Takes one out and answers it, in a list that is empty if it had left. */
export function sortirDeLAttente(eventId: string, localId: string): readonly EventChatMessage[] {
  const liste = enAttenteDe(eventId);
  const sortis = liste.filter(({ id }) => id === localId);
  if (sortis.length > 0)
    poser(
      eventId,
      liste.filter((message) => !sortis.includes(message)),
    );
  return sortis;
}

let faits = 0;

export function prochainIdLocal() {
  faits += 1;
  return `attente-${Date.now()}-${faits}`;
}
