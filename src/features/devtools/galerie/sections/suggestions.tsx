/*
 * Shows profile cards and the follow and friend buttons with a made-up profile, then a suggestion
 * rail that uses the member's real friends. The buttons are drawn twice, on the page and on an
 * obsidian ground, through the same `Relations` component. The rail depends on a session, so it is
 * mounted only for a signed-in member.
 */
import { View } from 'react-native';
import { useSession } from '#/core/session/SessionContext';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { OBSIDIENNE } from '#/design/tokens/surfaceColors';
import { Rang } from '#/features/devtools/galerie/Section';
import { DiscoverUserCard } from '#/features/social/discovery/cards/DiscoverUserCard';
import type { DiscoverProfile } from '#/features/social/discovery/discoverProfile';
import { SuggestionsPourToi } from '#/features/social/discovery/SuggestionsPourToi';
import { BoutonAmiV2 } from '#/features/social/follows/BoutonAmiV2';
import { BoutonSuivreV2 } from '#/features/social/follows/BoutonSuivreV2';
import { useFriends } from '#/features/social/friends/friendQueries';

const AWA: DiscoverProfile = {
  id: 'awa',
  username: 'awa',
  isFollowing: false,
  tier: { level: 6, name: 'Stratège', emoji: '🎯' },
  context: { type: 'suggested', mutualFriendsCount: 3, mutualFriendsSample: ['malo'] },
};
const RIEN = () => {};
/**
 * Spread first in each card, so props written after it, such as `variant` or `isFollowing`, add to
 * or override these.
 */
const CARD = { user: AWA, onPress: RIEN, onFollow: RIEN, onAddFriend: RIEN };

/**
 * A component of its own because hooks can't be called conditionally: mounting it only when signed
 * in keeps `useFriends` from running otherwise. The first friend is the rail's target, and the
 * optional access covers a list that is still loading or empty.
 */
function RailOfAFriend() {
  const friend = useFriends().data?.[0];
  return (
    <View style={{ marginHorizontal: -MESURES_V2.marge }}>
      <SuggestionsPourToi cibleId={friend?.id ?? ''} ciblePseudo={friend?.username ?? ''} />
    </View>
  );
}

/**
 * `as const` keeps the four literals, so `statut` has their union type rather than plain `string`.
 */
const STATUSES = ['NONE', 'PENDING_RECEIVED', 'PENDING_SENT', 'FRIENDS'] as const;
const OBSIDIAN = { padding: ESPACES_V2.ml, borderRadius: RAYONS_V2.carteListe, backgroundColor: OBSIDIENNE.socle };

/**
 * Without `support` the buttons get `undefined` and use their own default ground.
 */
const Relations = ({ support }: { support?: 'obsidienne' }) => (
  <Rang>
    <BoutonSuivreV2 onPress={RIEN} suivi={false} support={support} />
    <BoutonSuivreV2 onPress={RIEN} suivi support={support} />
    {STATUSES.map((statut) => (
      <BoutonAmiV2 forme="case" key={statut} onAccepter={RIEN} onAjouter={RIEN} statut={statut} support={support} />
    ))}
  </Rang>
);

function Exemples() {
  const { isAuthenticated } = useSession();
  return (
    <>
      <Rang>
        <DiscoverUserCard {...CARD} variant="suggestion" />
        <DiscoverUserCard {...CARD} variant="topPredictor" />
      </Rang>
      <DiscoverUserCard {...CARD} friendshipStatus="FRIENDS" isFollowing variant="compact" />
      <Relations />
      <View style={OBSIDIAN}>
        <Relations support="obsidienne" />
      </View>
      {isAuthenticated ? <RailOfAFriend /> : null}
    </>
  );
}

export const suggestions = {
  titre: 'Suggestions',
  recette: 'DiscoverUserCard, BoutonSuivreV2, BoutonAmiV2, SuggestionsPourToi',
  Exemples,
};
