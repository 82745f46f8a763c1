import type { TFunction } from 'i18next';
import type { BilanContreTesAmis, DefisRanges, RangDefi } from '#/features/social/challenges/challengeSorting';

export const SEGMENTS = ['aTraiter', 'enCours', 'termines'] as const;
export type Segment = (typeof SEGMENTS)[number];

/** Under the received challenges, so many running ones are recalled. */
const PREVIEWED = 3;

const EMPTY = {
  aTraiter: ['refonteV2.defis.aucunRecu', 'refonteV2.defis.aucunRecuTexte'],
  enCours: ['refonteV2.defis.aucunEnCours', 'refonteV2.defis.aucunEnCoursTexte'],
  termines: ['refonteV2.defis.aucunTermine', 'refonteV2.defis.aucunTermineTexte'],
} as const;

export type SceneItem = { key: string } & (
  | { type: 'title'; titre: string; note?: string; leadsTo?: Segment }
  | { type: 'empty'; titre: string; texte: string }
  | { type: 'card' | 'received' | 'preview' | 'running'; rang: RangDefi; premiere: boolean }
  | { type: 'finished'; rang: Required<RangDefi>; premiere: boolean }
  | { type: 'record'; ami: BilanContreTesAmis['amis'][number] }
);

const rows = <Type extends string, Rang extends RangDefi>(type: Type, rangs: readonly Rang[]) =>
  rangs.map((rang, place) => ({ key: `${type} ${rang.defi.id}`, type, rang, premiere: place === 0 }));

const titled = (items: SceneItem[], titre: string, more?: { note?: string; leadsTo?: Segment }): SceneItem[] =>
  items.length > 0 ? [{ key: titre, type: 'title', titre, ...more }, ...items] : [];

export function sceneItems(
  segment: Segment,
  ranges: DefisRanges,
  record: BilanContreTesAmis,
  t: TFunction,
): SceneItem[] {
  const { aTraiter, enCours, termines } = ranges;
  const [titre, texte] = EMPTY[segment];
  const empty: SceneItem[] =
    ranges[segment].length > 0 ? [] : [{ key: 'empty', type: 'empty', titre: t(titre), texte: t(texte) }];
  switch (segment) {
    case 'aTraiter':
      return [
        ...empty,
        ...rows('card', aTraiter.slice(0, 1)),
        ...titled(rows('received', aTraiter.slice(1)), t('refonteV2.defis.aussiATraiter')),
        ...titled(rows('preview', enCours.slice(0, PREVIEWED)), t('refonteV2.defis.enCours'), { leadsTo: 'enCours' }),
      ];
    case 'enCours':
      return [...empty, ...rows('running', enCours)];
    case 'termines': {
      const { amis, gagnes, perdus } = record;
      const note = `${gagnes} – ${perdus}`;
      const friends = amis.map((ami): SceneItem => ({ key: `record ${ami.id}`, type: 'record', ami }));
      return [
        ...empty,
        ...titled(friends, t('refonteV2.defis.contreTesAmis'), { note }),
        ...titled(rows('finished', termines), t('refonteV2.defis.derniers')),
      ];
    }
  }
}
