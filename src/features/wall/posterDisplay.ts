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
  const userId = poster?.id ?? null;
  const isPressable = userId !== null;
  return {
    label: poster?.displayName ?? '',
    avatarUrl: (isPressable && poster?.avatarUrl) || null,
    isPressable,
    userId,
  };
}
