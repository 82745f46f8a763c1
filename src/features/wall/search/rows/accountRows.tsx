import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import type { UserSearchResult } from '#/features/social/friends/userSearchResult';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Chevron, Ligne, Meta, rowStyles } from './rowParts';

interface CompteProps {
  compte: UserSearchResult;
  suit: boolean;
  onPress: (memberId: string) => void;
}

export const RangeeCompte = memo(function RangeeCompte({ compte, suit, onPress }: CompteProps) {
  const { t } = useTranslation();
  const { id, username, avatar, mutualFriendsCount: count } = compte;
  const amis = count > 0 ? t('wallSearch.mutualFriends', { count }) : null;
  return (
    <Ligne lecture={[username, amis]} onPress={() => onPress(id)} suit={suit} testID={`wall-search-compte-${id}`}>
      <AvatarR identifiant={id} photoUrl={avatar} pseudo={username} taille={40} />
      <View style={rowStyles.textes}>
        <TexteV2 numberOfLines={1} typo="titreCarte">
          {username}
        </TexteV2>
        {amis ? <Meta>{amis}</Meta> : null}
      </View>
      <Chevron />
    </Ligne>
  );
});

export function RangeeVoirComptes({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const texte = t('wallSearch.voirComptes');
  return (
    <Ligne lecture={[texte]} onPress={onPress} suit testID="wall-search-voir-comptes">
      <TexteV2 style={rowStyles.textes} typo="corpsFort">
        {texte}
      </TexteV2>
      <Chevron />
    </Ligne>
  );
}
