import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { libellePresence } from '#/core/format/timeLabels';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { fontFamily } from '#/design/tokens/fonts';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useParticipant } from '#/features/chat/conversations/conversationQueries';
import type { ConversationParams } from '#/features/chat/routes';
import { ANNEAU_PRESENCE } from '#/features/members/metrics';
import { OnlineIndicator } from '#/features/members/OnlineIndicator';
import { usePublicProfile } from '#/features/members/publicProfile';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { useHorlogeInfosConv } from '#/ui/pages/useHorlogeInfosConv';
import { TexteV2 } from '#/ui/text/TexteV2';

export function FriendIdentity({ friendId, friendUsername, friendAvatarUrl }: ConversationParams) {
  const { t, i18n } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const { isOnline, lastSeen } = useParticipant(friendId) ?? {};
  const profile = usePublicProfile(friendId).data;
  const now = useHorlogeInfosConv();
  // Without a connection, what was known of the friend says nothing of now.
  const isConnected = useIsOnline();
  const presence = isConnected ? libellePresence(isOnline, lastSeen, now, t, i18n.language) : '';
  const name = profile?.username ?? friendUsername;
  return (
    <View style={styles.identity} testID="infos-conv-identite">
      <View>
        <AvatarR identifiant={friendId} photoUrl={friendAvatarUrl ?? profile?.avatarUrl} pseudo={name} taille={84} />
        <OnlineIndicator isOnline={isConnected && isOnline} style={styles.dot} />
      </View>
      <TexteV2 numberOfLines={1} style={styles.name} typo="titreEtat">
        {name}
      </TexteV2>
      {presence ? (
        <TexteV2 align="center" couleur={texteSecondaire} typo="meta">
          {presence}
        </TexteV2>
      ) : null}
    </View>
  );
}

const OUTWARD = -(1 + ANNEAU_PRESENCE);

const styles = StyleSheet.create({
  identity: { alignItems: 'center', gap: ESPACES_V2.micro, marginTop: ESPACES_V2.m, marginBottom: ESPACES_V2.ml },
  dot: { position: 'absolute', right: OUTWARD, bottom: OUTWARD },
  name: { maxWidth: '100%', marginTop: ESPACES_V2.ml, fontFamily: fontFamily.bold },
});
