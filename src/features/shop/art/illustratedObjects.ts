import { lookUp } from '#/core/lookUp';
import type { ObjetArt } from './objetsArt';

export const OBJET_SUCCES_DEFAUT: ObjetArt = 'trophy';
export const OBJET_MISSION_DEFAUT: ObjetArt = 'target';

const BY_ICON: Record<string, ObjetArt> = {
  rocket: 'a-bet',
  trophy: 'trophy',
  'person-circle': 'star',
  medal: 'a-win',
  star: 'star',
  flame: 'flame',
  'trending-up': 'bolt',
  'arrow-up-circle': 'bolt',
  cash: 'a-win',
  diamond: 'kcrown',
  people: 'duel',
  'people-circle': 'crown',
  gift: 'chest',
  podium: 'kcrown',
  sparkles: 'star',
  ribbon: 'm1',
  'crystal-ball': 'p2',
  analytics: 'p3',
  eye: 'p4',
};

const BY_ACTION: Record<string, ObjetArt> = {
  PLACE_BET: 'a-bet',
  WIN_BET: 'a-win',
  REFER_FRIEND: 'duel',
  LOGIN: 'bolt',
  CLAIM_DAILY_REWARD: 'streak',
};

/** Takes the icon's name as it is served, not what `iconeDeSucces` makes of it. */
export const objetDuSucces = (icon?: string | null) => lookUp(BY_ICON, icon) ?? OBJET_SUCCES_DEFAUT;

export const objetDeMission = (action?: string | null) => lookUp(BY_ACTION, action) ?? OBJET_MISSION_DEFAUT;
