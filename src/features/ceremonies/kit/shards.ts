import { gold, MID_GOLD, PALE_GOLD } from './gold';

export const SHEENS = {
  or: [gold(0.64, 0.33), gold(0.83, 0.8, 4), MID_GOLD, PALE_GOLD, gold(0.6, 0.38, -2)],
  platine: ['#8D949C', '#F4F6F8', '#B9C0C8', '#FFFFFF', '#8D949C'],
  vert: ['#178A61', '#7CE8BF', '#22B07D', '#C9F7E4', '#178A61'],
} as const;

export const COULEURS_ECLATS = [MID_GOLD, PALE_GOLD, SHEENS.platine[2], SHEENS.platine[1], SHEENS.vert[2]];

export const CHUTE = 620;

const ROWS = [
  [17, 2, 13, 'or', 27, 0.4, -33, 486, 12.2, 9.5],
  [31, 2, 8, 'platine', -26, 0.4, 11, 490, 11.5, 10],
  [62, 3, 14, 'or', -39, 0.85, -9, 427, 9.3, 2.6],
  [108, 3, 14, 'or', -31, 0.85, -19, 465, 10.3, 1.3],
  [140, 3, 14, 'vert', -13, 0.85, -15, 180, 8.5, 2.5],
  [162, 4, 25, 'platine', 40, 1, -10, 196, 8.4, 7.9],
  [203, 2, 10, 'or', -2, 0.4, -34, 379, 12.4, 5.1],
  [216, 2, 9, 'or', -2, 0.4, -36, 356, 12.9, 0.8],
  [247, 3, 18, 'or', 0, 0.85, -13, 502, 9.2, 4.4],
  [276, 3, 13, 'platine', 5, 0.85, 15, 28, 8.9, 4.9],
  [309, 3, 19, 'or', -39, 0.85, 21, 57, 9.3, 6.6],
  [352, 4, 20, 'or', -9, 1, 23, 362, 7.7, 4],
  [366, 2, 10, 'or', -27, 0.4, 11, 312, 12.8, 0.5],
] as const;

/** `duree` and `avance` are seconds: of one fall, and of it that have passed at first. `repos` is a still one's height. */
export const SHARDS = ROWS.map(
  ([gauche, largeur, hauteur, matiere, rotation, opacite, derive, repos, duree, avance]) => ({
    gauche,
    largeur,
    hauteur,
    matiere,
    rotation,
    opacite,
    derive,
    repos,
    duree,
    avance,
  }),
);

export type Shard = (typeof SHARDS)[number];

/** A shard at `p` of its fall, from 0 to 1. */
export function shardStyle({ opacite, derive, rotation }: Shard, p: number) {
  'worklet';
  return {
    opacity: opacite * Math.max(0, Math.min(1, p / 0.07, 1 - (p - 0.82) / 0.18)),
    transform: [
      { translateX: p * derive },
      { translateY: -24 + p * (CHUTE + 24) },
      { perspective: 400 },
      { rotate: `${rotation + 110 * p}deg` },
      { rotateX: `${720 * p}deg` },
    ],
  };
}
