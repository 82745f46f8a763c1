import type { ProfileChange } from '#/features/members/accountRecords';

/** In code points. */
export const BIO_MAX = 200;

export const qualiteCouverture = () => 0.85;

interface Fields {
  username: string;
  bio?: string | null;
  avatarUrl: string | null;
  coverUrl: string | null;
}

/** What really differs; empty when there is nothing to send. */
export function chargeDeModification(held: Fields, wanted: Fields): ProfileChange {
  const username = wanted.username.trim();
  const bio = wanted.bio?.trim() ?? '';
  return {
    ...(username !== held.username && { username }),
    ...(bio !== (held.bio?.trim() ?? '') && { bio }),
    ...(wanted.avatarUrl !== held.avatarUrl && { avatarUrl: wanted.avatarUrl }),
    ...(wanted.coverUrl !== held.coverUrl && { coverUrl: wanted.coverUrl }),
  };
}
