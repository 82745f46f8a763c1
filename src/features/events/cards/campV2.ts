import type { TFunction } from 'i18next';
import { couleursDeCamp } from '#/design/color/couleursDeCamp';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useTheme } from '#/design/theme/useTheme';
import type { IssueAffichee } from '#/features/events/model/outcomesShown';
import type { JoueurAvatar } from './PileV2';

/** What a side button and an outcome row are given. */
export interface CampProps {
  issue: IssueAffichee;
  /** Its place among the outcomes shown, from 0: it decides the colours. */
  rang: number;
  /** The member backs it. */
  toi: boolean;
  joueurs: readonly JoueurAvatar[];
  /** The colour of the surface behind the avatars. */
  anneauPerche?: string;
  onPress?: () => void;
  /** Asked for once, by the card. */
  t: TFunction;
}

export const useCouleursDeCamp = (rang: number) =>
  couleursDeCamp(rang, useRefonteV2(), 'repos', useTheme().contrasteAccru);
