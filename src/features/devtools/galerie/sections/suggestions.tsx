import { View } from 'react-native';
import { useSession } from '#/core/session/SessionContext';
import { MESURES_V2 } from '#/design/tokens/layout';
import { Rang } from '#/features/devtools/galerie/Section';
import { DiscoverUserCard } from '#/features/social/discovery/cards/DiscoverUserCard';
import type { DiscoverProfile } from '#/features/social/discovery/discoverProfile';
import { SuggestionsPourToi } from '#/features/social/discovery/SuggestionsPourToi';
import { useFriends } from '#/features/social/friends/friendQueries';

const AWA: DiscoverProfile = {
  id: 'awa',
  username: 'awa',
  isFollowing: false,
  tier: { level: 6, name: 'Stratège', emoji: '🎯' },
  context: { type: 'suggested', mutualFriendsCount: 3, mutualFriendsSample: ['malo'] },
};
const RIEN = () => {};
const CARD = { user: AWA, onPress: RIEN, onFollow: RIEN, onAddFriend: RIEN };

function RailOfAFriend() {
  const friend = useFriends().data?.[0];
  return (
    <View style={{ marginHorizontal: -MESURES_V2.marge }}>
      <SuggestionsPourToi cibleId={friend?.id ?? ''} ciblePseudo={friend?.username ?? ''} />
    </View>
  );
}

function Exemples() {
  const { isAuthenticated } = useSession();
  return (
    <>
      <Rang>
        <DiscoverUserCard {...CARD} variant="suggestion" />
        <DiscoverUserCard {...CARD} variant="topPredictor" />
      </Rang>
      <DiscoverUserCard {...CARD} friendshipStatus="FRIENDS" isFollowing variant="compact" />
      {isAuthenticated ? <RailOfAFriend /> : null}
    </>
  );
}

export const suggestions = { titre: 'Suggestions', recette: 'DiscoverUserCard, SuggestionsPourToi', Exemples };
