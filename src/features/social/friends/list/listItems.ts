import type { TFunction } from 'i18next';
import { instantDe } from '#/core/format/dates';
import type { Friend, FriendRequest } from '#/features/social/friends/friend';

export const HORS_LIGNE_VISIBLES = 5;

export type FriendsTab = 'tous' | 'enLigne' | 'demandes';

/** The rows of a group make one card. */
export interface PlaceInGroup {
  premiere: boolean;
  derniere: boolean;
}

export type ElementListeAmis = { cle: string } & (
  | { type: 'titre'; gauche: string; droite?: string }
  | ({ type: 'ami'; ami: Friend; presenceTitree: boolean } & PlaceInGroup)
  | { type: 'plus'; reste: number }
  | ({ type: 'demande'; demande: FriendRequest } & PlaceInGroup)
);

const seenAt = ({ lastSeen }: Friend) => instantDe(lastSeen) ?? 0;

export const sectionsAmis = (friends: readonly Friend[]) => ({
  presenceConnue: 2 * friends.filter(({ isOnline }) => typeof isOnline === 'boolean').length > friends.length,
  enLigne: friends.filter(({ isOnline }) => isOnline === true),
  horsLigne: friends
    .filter(({ isOnline }) => isOnline !== true)
    .sort((one, other) => seenAt(other) - seenAt(one) || String(one.username).localeCompare(other.username)),
});

const placeOf = (index: number, group: readonly unknown[]): PlaceInGroup => ({
  premiere: index === 0,
  derniere: index === group.length - 1,
});

type Section = 'amis' | 'en-ligne' | 'hors-ligne';

const section = (name: Section, gauche: string, droite: string | undefined, friends: readonly Friend[]) =>
  friends.length === 0
    ? []
    : [
        { type: 'titre' as const, cle: `titre-${name}`, gauche, droite },
        ...friends.map((ami, index) => ({
          type: 'ami' as const,
          cle: `${name}-${ami.id}`,
          ami,
          presenceTitree: name === 'hors-ligne',
          ...placeOf(index, friends),
        })),
      ];

interface Sources {
  actif: FriendsTab;
  friends: readonly Friend[];
  sections: ReturnType<typeof sectionsAmis>;
  requests: readonly FriendRequest[];
  showsAllOffline: boolean;
}

export function listItems(sources: Sources, t: TFunction): ElementListeAmis[] {
  const { actif, friends, sections, requests, showsAllOffline } = sources;
  if (actif === 'demandes') {
    return requests.map((demande, index) => ({
      type: 'demande',
      cle: `demande-${demande.id}`,
      demande,
      ...placeOf(index, requests),
    }));
  }
  const { presenceConnue, enLigne, horsLigne } = sections;
  const column = t('refonte.amis.entreVous');
  if (!presenceConnue) {
    if (actif === 'enLigne') return [];
    return section('amis', t('refonte.amis.sectionAmis', { count: friends.length }), column, friends);
  }
  const online = section('en-ligne', t('refonte.amis.sectionEnLigne', { count: enLigne.length }), column, enLigne);
  if (actif === 'enLigne') return online;

  const isFirst = enLigne.length === 0;
  const shown = isFirst || showsAllOffline ? horsLigne : horsLigne.slice(0, HORS_LIGNE_VISIBLES);
  const reste = horsLigne.length - shown.length;
  const title = t('refonte.amis.sectionHorsLigne', { count: horsLigne.length });
  return [
    ...online,
    ...section('hors-ligne', title, isFirst ? column : undefined, shown),
    ...(reste > 0 ? [{ type: 'plus' as const, cle: 'plus', reste }] : []),
  ];
}
