/*
 * Names corner radii by use and passes each through `rayon`. Several names share a size, such as
 * `chipSm` and `facepile` at 7, so that one use can change without the other.
 */
import { rayon } from '#/design/tokens/spacing';

export const radiusV2 = {
  none: rayon(0),
  pagerDot: rayon(2),
  track: rayon(3),
  bar: rayon(4),
  queueBulle: rayon(5),
  badge: rayon(6),
  facepile: rayon(7),
  chipSm: rayon(7),
  chipOnPhoto: rayon(8),
  sticker: rayon(8),
  controlSm: rayon(9),
  boutonIssue: rayon(9),
  chip: rayon(10),
  control: rayon(11),
  inner: rayon(12),
  action: rayon(14),
  cardSuggestion: rayon(14),
  groupAvatar: rayon(15),
  group: rayon(16),
  sheet: rayon(20),
  pill: rayon(9999),
};
/** The event thumbnail of choice rows. */
export const VIGNETTE = { largeur: 56, hauteur: 42, rayon: radiusV2.chipOnPhoto };

export const groupRhythmV2 = {
  paddingMin: 12,
  paddingMax: 14,
  rowGapMin: 8,
  rowGapMax: 12,
  rowHeightMin: 56,
  rowHeightMax: 76,
};
