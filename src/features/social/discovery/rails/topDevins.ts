import type { Profile } from '#/features/members/profileRecords';
import type { PredictorLeaderboardRow } from '#/features/predictions/records';
import type { DiscoverProfile, TopPredictorProfile } from '#/features/social/discovery/discoverProfile';

export const TAILLE_TOP_DEVINS = 10;

type Ligne = PredictorLeaderboardRow & { avatarBlurhash?: string | null };
type Lignes = readonly Ligne[];
type Counts = 'followerCount' | 'followingCount';
type Relation = 'isFollowing' | 'isFriend' | 'friendshipStatus' | 'friendshipId';

interface Sources {
  lignes: Lignes;
  decouverte: readonly DiscoverProfile[];
  profils: ReadonlyMap<string, Pick<Profile, 'coverUrl' | Counts | Relation>>;
  moi?: { id: string; coverUrl?: string | null; abonnes?: number };
}

const NO_RELATION = { followerCount: 0, followingCount: 0, isFollowing: false, isFriend: false };

/** The ranked members of whom only their own page tells whether they are followed or friends. */
export const lignesSansDetail = (lignes: Lignes, decouverte: Sources['decouverte']) =>
  lignes.filter(({ isMe, userId }) => !isMe && !decouverte.some(({ id }) => id === userId)).map(({ userId }) => userId);

function profileOfRow(row: Ligne, { decouverte, profils, moi }: Sources): TopPredictorProfile {
  const { userId: id, username, avatarUrl, avatarBlurhash, tier, rank, score, isMe } = row;
  const base = {
    id,
    username,
    avatarUrl,
    avatarBlurhash,
    tier: (tier ?? undefined) as DiscoverProfile['tier'],
    context: { type: 'topPredictor', rank, predictionScore: score } as const,
  };
  // Before the served list, which may hold the member too: nobody is offered to follow themselves.
  if (isMe || moi?.id === id) {
    const { coverUrl = null, abonnes } = moi ?? {};
    return {
      ...base,
      ...NO_RELATION,
      coverUrl,
      followerCount: abonnes ?? 0,
      estMoi: true,
      abonnesInconnus: abonnes === undefined,
    };
  }
  const served = decouverte.find((one) => one.id === id);
  if (served) return { ...served, ...base };
  const page = profils.get(id);
  if (!page) return { ...base, ...NO_RELATION, abonnesInconnus: true, suiviInconnu: true };
  return {
    ...base,
    coverUrl: page.coverUrl ?? null,
    followerCount: page.followerCount ?? 0,
    followingCount: page.followingCount ?? 0,
    isFollowing: page.isFollowing ?? false,
    isFriend: page.isFriend,
    friendshipStatus: page.friendshipStatus,
    friendshipId: page.friendshipId ?? null,
    abonnesInconnus: typeof page.followerCount !== 'number',
  };
}

/** The ranking's rows in order, then the other predictors that the server proposes. */
export function topDevinsDuClassement(sources: Sources): TopPredictorProfile[] {
  const { lignes, decouverte, moi } = sources;
  const ranked = [...lignes].sort((one, other) => one.rank - other.rank).map((row) => profileOfRow(row, sources));
  const others = decouverte
    .filter(({ id }) => id !== moi?.id && !lignes.some(({ userId }) => userId === id))
    .map((profile) => ({ ...profile, rangInconnu: true }));
  return [...ranked, ...others].slice(0, TAILLE_TOP_DEVINS);
}
