import type { Store } from '#/core/createStore';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { auFinDeSession } from '#/core/session/purge';
import { getEventChatMessages } from './eventChatApi';
import type { EventChatMessage } from './eventChatMessage';
import { mettreEnAttente } from './pendingMessages';

/** By then a message has long been pushed back. */
const RETOUR_MS = 6000;
const HISTORIQUE = 50;

type Fil = readonly EventChatMessage[];

interface Chat {
  store: Pick<Store<{ messages: Fil }>, 'read' | 'subscribe'>;
  fusionner: (messages: Fil) => void;
}

interface Suivi {
  eventId: string;
  finir: () => void;
}

let suivis: readonly Suivi[] = [];
/** Each has come back for one send, and proves no other. */
const revenus = new Set<string>();

/** The server has turned a message down: they are read in the order in which they were sent. */
export const envoiRefuse = (eventId: string | null) => suivis.find((one) => one.eventId === eventId)?.finir();

auFinDeSession(() => {
  for (const { finir } of suivis) finir();
  revenus.clear();
});

/**
 * The live channel answers nothing: that a message got there shows when it is pushed back. One that doesn't come is
 * looked for in the history, and waits to be sent again when it isn't there either.
 */
export function suivreEnvoi({ store, fusionner }: Chat, eventId: string, message: EventChatMessage) {
  const session = generationDeSession();
  const avant = new Set(store.read().messages.map(({ id }) => id));
  // Not by its words, which the server may have tidied.
  const estLui = ({ id, type, user }: EventChatMessage) =>
    user.id === message.user.id && type === message.type && !avant.has(id) && !revenus.has(id);

  function chercher(messages: Fil) {
    const revenu = messages.find(estLui);
    if (!revenu) return false;
    revenus.add(revenu.id);
    suivi.finir();
    return true;
  }

  async function regarder() {
    const messages = await getEventChatMessages(eventId, HISTORIQUE).catch(() => null);
    if (!suivis.includes(suivi) || !sessionToujours(session)) return;
    if (!messages) {
      timer = setTimeout(regarder, RETOUR_MS);
      return;
    }
    if (!chercher(messages)) {
      suivi.finir();
      mettreEnAttente(eventId, message);
    }
    fusionner(messages);
  }

  const arreter = store.subscribe(() => chercher(store.read().messages));
  let timer = setTimeout(regarder, RETOUR_MS);
  const suivi: Suivi = {
    eventId,
    finir: () => {
      suivis = suivis.filter((one) => one !== suivi);
      clearTimeout(timer);
      arreter();
    },
  };
  suivis = [...suivis, suivi];
}
