import type { Lookup, Visits } from '../visit.ts';

type Tray = { entries: { author: { id: string } }[] };
type Listed = { id: string; type: string };

/** A friend's status of this kind. */
const aStatus =
  (wanted: string) =>
  async ({ get, one }: Lookup) => {
    const { entries } = await get<Tray>('/status/tray');
    const found: { userId: string; initialStatusId: string }[] = [];
    for (const { author } of entries) {
      const { statuses } = await get<{ statuses: Listed[] }>(`/status/user/${author.id}`);
      const status = statuses.find(({ type }) => type === wanted);
      if (status) found.push({ userId: author.id, initialStatusId: status.id });
    }
    return one(found);
  };

export const STATUS_VISITS: Visits<'StatusViewer' | 'CreateStatus'> = {
  StatusViewer: [
    { name: 'text', params: aStatus('TEXT'), taps: ['statut-suivant', 'statut-suivant', 'statut-menu'] },
    { name: 'klash', params: aStatus('WALLBET_SHARE') },
    { name: 'sound', params: aStatus('AUDIO') },
  ],
  CreateStatus: [
    { name: 'text', taps: ['statut-outil-style', 'statut-outil-fond'] },
    { name: 'forms', taps: ['statut-forme-AUDIO', 'statut-forme-SONIC_STICKER', 'statut-choisir'] },
  ],
};
