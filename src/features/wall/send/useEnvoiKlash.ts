import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { invalidate, invalidateExactly } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import { i18n } from '#/i18n/i18n';
import { envoyerKlash, type ResultatEnvoiKlash } from './envoyerKlash';
import { basculerDestinataire, cleDestinataire, type Destinataire } from './recipients';

/** What follows a sending also when its screen has been left. */
function conclure(client: QueryClient, { reussis, echecs, partageFerme }: ResultatEnvoiKlash) {
  const { auth, conversations, groups } = queryKeys;
  invalidateExactly(client, conversations.all, groups.myGroups);
  invalidate(
    client,
    ...reussis.map(({ genre, id }) => (genre === 'groupe' ? groups : conversations).messagesInfinite(id)),
  );
  const count = reussis.length;
  if (partageFerme) {
    toast.error(i18n.t('wall.shareDisabled'));
    invalidate(client, auth.me);
  } else if (echecs.length === 0) toast.success(i18n.t('wall.shareSentAll', { count }));
  else toast.error(i18n.t('wall.shareSentPartial', { count, total: count + echecs.length }));
}

/** The chosen chats and their sending. After a failure only the chats that didn't get the klash stay chosen. */
export function useEnvoiKlash(wallBetId: string, onTermine: () => void) {
  const client = useQueryClient();
  const [selection, setSelection] = useState<readonly Destinataire[]>([]);
  const [nonEnvoyes, setNonEnvoyes] = useState<readonly string[]>([]);
  const [enCours, setEnCours] = useState(false);
  const parti = useRef(false);
  const affiche = useRef(false);
  useEffect(() => {
    affiche.current = true;
    return () => {
      affiche.current = false;
    };
  }, []);

  async function envoyer(message: string) {
    if (parti.current || selection.length === 0) return;
    parti.current = true;
    setEnCours(true);
    setNonEnvoyes([]);
    const session = generationDeSession();
    const resultat = await envoyerKlash(selection, wallBetId, message);
    if (!sessionToujours(session)) return;
    conclure(client, resultat);
    if (!affiche.current) return;
    setEnCours(false);
    // A screen that is sliding away takes no second press.
    if (resultat.partageFerme || resultat.echecs.length === 0) return onTermine();
    parti.current = false;
    setSelection(resultat.echecs);
    setNonEnvoyes(resultat.echecs.map(cleDestinataire));
  }

  const basculer = (destinataire: Destinataire) => setSelection((avant) => basculerDestinataire(avant, destinataire));
  return { selection, nonEnvoyes, enCours, basculer, envoyer };
}
