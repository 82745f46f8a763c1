import { useQuery } from '@tanstack/react-query';
import { apiClient } from '#/core/api/apiClient';
import { SILENTLY_ONCE } from '#/core/api/silently';
import type { Event } from '#/features/events/event';
import { requestPublicEvents } from '#/features/events/publicEventsRequest';

/** The public chat of one event. */
export interface Direct {
  evenementId: string;
  titre: string;
  messages: readonly { id: string; auteur: string; texte: string }[];
}

interface MurPublic {
  evenements: readonly Event[];
  directs: readonly Direct[];
}

export const CLE_MUR_PUBLIC = ['entree', 'murPublic'] as const;

const EVENEMENTS_DU_MUR = 12;
const SALONS_DU_MUR = 4;
const MESSAGES_PAR_SALON = 2;
const FRAICHEUR = 5 * 60_000;

interface PublicMessage {
  id: string;
  content?: unknown;
  user?: { username?: unknown } | null;
}

const isDrawable = ({ id, title, outcomes }: Event) =>
  typeof id === 'string' && typeof title === 'string' && Array.isArray(outcomes);

function lireMessage({ id, content, user }: PublicMessage) {
  const texte = typeof content === 'string' ? content.trim() : '';
  return texte && typeof user?.username === 'string' ? [{ id, auteur: user.username, texte }] : [];
}

async function chargerDirect({ id, title }: Event): Promise<Direct[]> {
  const address = `/events/${encodeURIComponent(id)}/chat/public-messages`;
  const { data } = await apiClient.get(address, { ...SILENTLY_ONCE, params: { limit: MESSAGES_PAR_SALON } });
  const messages = (Array.isArray(data) ? data : []).flatMap(lireMessage).slice(0, MESSAGES_PAR_SALON);
  return messages.length > 0 ? [{ evenementId: id, titre: title, messages }] : [];
}

/** Fails only without its events: a chat that can't be read is left out. */
export async function chargerMurPublic(): Promise<MurPublic> {
  const served = await requestPublicEvents({ featured: true, limit: EVENEMENTS_DU_MUR }, SILENTLY_ONCE);
  const evenements = served.filter(isDrawable);
  const chats = await Promise.all(
    evenements.slice(0, SALONS_DU_MUR).map((event) => chargerDirect(event).catch(() => [])),
  );
  return { evenements, directs: chats.flat() };
}

export const useMurPublic = () =>
  useQuery({ queryKey: CLE_MUR_PUBLIC, queryFn: chargerMurPublic, staleTime: FRAICHEUR, retry: 1 });
