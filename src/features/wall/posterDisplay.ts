import { textOf } from '#/core/api/servedRows';
import type { KlashPoster } from './klash';

export interface PosterDisplay {
  label: string;
  avatarUrl: string | null;
  /** The name may lead to a profile. */
  isPressable: boolean;
  userId: string | null;
}

/** A poster without an id is masked: no picture and no profile, even if the server sent one. */
export function resolvePosterDisplay(poster: KlashPoster | undefined): PosterDisplay {
  const userId = textOf(poster?.id) ?? null;
  const isPressable = userId !== null;
  return {
    label: textOf(poster?.displayName) ?? '',
    avatarUrl: (isPressable && textOf(poster?.avatarUrl)) || null,
    isPressable,
    userId,
  };
}
