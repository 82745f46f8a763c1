import type { TFunction } from 'i18next';
import { sum } from '#/core/sum';
import type { StatusArchiveItem, StatusType } from '#/features/status/status';

const GENERIQUE = { icone: 'chatbubble-outline', titre: 'statusArchive.typeGeneric' } as const;

const TYPES = {
  TEXT: { icone: 'chatbubble-outline', titre: 'status.create.typeText' },
  IMAGE: { icone: 'image-outline', titre: 'status.create.typeImage' },
  AUDIO: { icone: 'mic-outline', titre: 'status.create.typeAudio' },
  SONIC_STICKER: { icone: 'musical-notes-outline', titre: 'status.create.typeSonic' },
  POLL: { icone: 'stats-chart-outline', titre: 'status.create.typePoll' },
  BET_SHARE: { icone: 'cash-outline', titre: 'statusArchive.types.BET_SHARE' },
  CHALLENGE_SHARE: { icone: 'flash-outline', titre: 'statusArchive.types.CHALLENGE_SHARE' },
  POST_SHARE: { icone: 'chatbubble-ellipses-outline', titre: 'statusArchive.types.POST_SHARE' },
  EVENT_SHARE: { icone: 'calendar-outline', titre: 'statusArchive.types.EVENT_SHARE' },
  STATUS_RESHARE: { icone: 'repeat-outline', titre: 'statusArchive.types.STATUS_RESHARE' },
  WALLBET_SHARE: { icone: 'sword', titre: 'statusArchive.types.WALLBET_SHARE' },
  FLEX: GENERIQUE,
} as const satisfies Record<StatusType, object>;

/** The server may know more types than the app. */
export const genreDuSouvenir = ({ type }: StatusArchiveItem) => TYPES[type] ?? GENERIQUE;

export const titreDuSouvenir = (status: StatusArchiveItem, t: TFunction) =>
  status.content?.trim() || status.event?.title?.trim() || t(genreDuSouvenir(status).titre);

const votesDe = ({ byOutcome, votesA, votesB }: StatusArchiveItem) =>
  byOutcome?.length ? sum(byOutcome.map(({ votes }) => votes || 0)) : (votesA ?? 0) + (votesB ?? 0);

export const mesures = (status: StatusArchiveItem, t: TFunction) => [
  t('status.viewsCount', { count: status.viewCount ?? 0 }),
  t('refonteV2.statuts.reactions', { count: status.reactionCount ?? 0 }),
  ...(status.type === 'POLL' ? [t('refonteV2.statuts.votes', { count: votesDe(status) })] : []),
];

export const abrege = (texte: string, max: number) =>
  texte.length > max ? `${texte.slice(0, max - 1).trimEnd()}…` : texte;
