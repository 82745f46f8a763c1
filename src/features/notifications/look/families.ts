import { typeNormalise } from '#/features/notifications/pushData';

export const FILTRES = ['toutes', 'paris', 'evenements', 'social', 'progression'] as const;

export type Filtre = (typeof FILTRES)[number];

/** What they tell of has a card of its own while it waits for an answer. */
export const TYPES_A_TRAITER: ReadonlySet<string> = new Set(['FRIEND_REQUEST', 'CHALLENGE_RECEIVED', 'CHALLENGE']);

const FAMILIES: readonly [Exclude<Filtre, 'toutes'>, RegExp][] = [
  ['paris', /^(BET|WALL|DISPUTE)_/],
  ['evenements', /^EVENT_/],
  ['social', /^(NEW_FOLLOWER$|STATUS_RESHARED$|FRIEND_|CHALLENGE|FEED_POST_|GROUP_)/],
  ['progression', /^(LEVEL_UP$|STREAK_DANGER$|ACHIEVEMENT_|MISSION_|PREDICTION_)/],
];

export const familleDe = (type: unknown) => FAMILIES.find(([, types]) => types.test(typeNormalise(type)))?.[0] ?? null;

export const dansLeFiltre = (type: unknown, filtre: Filtre) => filtre === 'toutes' || familleDe(type) === filtre;
