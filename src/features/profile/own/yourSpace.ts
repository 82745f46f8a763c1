import type { TFunction } from 'i18next';
import { aRecuperer as claimable, missionsDe } from '#/features/progression/missions/missionModel';

export type SpaceKey = 'statistiques' | 'missions' | 'collection' | 'enregistres' | 'amis' | 'parrainage';

export interface LigneEspace {
  cle: SpaceKey;
  icone: string;
  titre: string;
  valeur: string | undefined;
  /** On a badge, when above 0. */
  compte?: number | undefined;
}

/** A count is absent while it isn't loaded. */
type Counts = Partial<Record<'aRecuperer' | 'objets' | 'amis' | 'demandes', number | undefined>>;

export const missionsARecuperer = (missions: Parameters<typeof missionsDe>[0]) =>
  missions ? claimable([...missionsDe(missions, 'DAILY'), ...missionsDe(missions, 'WEEKLY')]).length : undefined;

function itemsLine(count: number | undefined, t: TFunction) {
  if (count === undefined) return t('refonte.profil.espace.tesObjets');
  return count > 0 ? t('refonte.profil.espace.nObjets', { count }) : t('refonte.profil.espace.aucunObjet');
}

function friendsLine({ amis, demandes }: Counts, t: TFunction) {
  const friends = amis
    ? t('refonte.profil.espace.nAmis', { count: amis })
    : amis === 0 && t('refonte.profil.espace.aucunAmi');
  const requests = demandes && t('refonteV2.monProfil.espace.nDemandes', { count: demandes });
  return [friends, requests].filter(Boolean).join(' · ') || undefined;
}

export const lignesEspace = ({ aRecuperer, objets, amis, demandes }: Counts, t: TFunction): LigneEspace[] => [
  {
    cle: 'statistiques',
    icone: 'bar-chart-outline',
    titre: t('profile.statistics'),
    valeur: t('refonte.profil.espace.tonBilan'),
  },
  {
    cle: 'missions',
    icone: 'flash-outline',
    titre: t('profile.missions'),
    valeur: aRecuperer
      ? t('refonte.profil.espace.nARecuperer', { count: aRecuperer })
      : t('refonte.profil.espace.defisDuJour'),
    compte: aRecuperer,
  },
  { cle: 'collection', icone: 'trophy-outline', titre: t('profile.inventory'), valeur: itemsLine(objets, t) },
  {
    cle: 'enregistres',
    icone: 'bookmark-outline',
    titre: t('refonte.profil.espace.enregistres'),
    valeur: t('refonte.profil.espace.tesFavoris'),
  },
  {
    cle: 'amis',
    icone: 'people-outline',
    titre: t('refonte.profil.espace.mesAmis'),
    valeur: friendsLine({ amis, demandes }, t),
    compte: demandes,
  },
  {
    cle: 'parrainage',
    icone: 'mail-outline',
    titre: t('profile.referral'),
    valeur: t('refonte.profil.espace.inviteUnAmi'),
  },
];
