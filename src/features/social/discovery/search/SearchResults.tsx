import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { MemberRowsSkeleton } from '#/features/social/discovery/cards/MemberRow';
import type { FriendActions } from '#/features/social/discovery/useFriendActions';
import { useSearchUsers } from '#/features/social/friends/friendQueries';
import { isSearchable } from '#/features/social/friends/friendsApi';
import type { UserSearchResult } from '#/features/social/friends/userSearchResult';
import { DISMISS_ON_DRAG } from '#/ui/lists/dismissOnDrag';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { EtatV2, type EtatV2Props } from '#/ui/sheets/EtatV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { RangeeResultat } from './RangeeResultat';

const keyOf = ({ id }: UserSearchResult) => id;

interface Shared {
  friends: FriendActions;
  onOpenProfile: (user: UserSearchResult) => void;
  firstId: string | undefined;
  langue: string;
}

const Row = memo(function Row({ item, shared }: RowProps<UserSearchResult, Shared>) {
  const { friends, onOpenProfile, firstId, langue } = shared;
  return (
    <RangeeResultat
      enCours={friends.isUnderWay(item.id)}
      langue={langue}
      onAcceptRequest={friends.accept}
      onOpenProfile={onOpenProfile}
      onSendRequest={friends.send}
      premiere={item.id === firstId}
      status={friends.statusOf(item)}
      user={item}
    />
  );
});

function Label({ text }: { text: string }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2 accessibilityLiveRegion="polite" couleur={texteTertiaire} style={styles.label} typo="meta">
      {text}
    </TexteV2>
  );
}

interface Props extends Pick<Shared, 'friends' | 'onOpenProfile'> {
  /** Trimmed, once the typing has paused. */
  term: string;
  onInviter: (() => void) | undefined;
  paddingBottom: number;
}

export function SearchResults({ term, friends, onOpenProfile, onInviter, paddingBottom }: Props) {
  const { t, i18n } = useTranslation();
  const { data: users = [], isLoading, isSuccess, refetch } = useSearchUsers(term);

  if (isLoading) {
    return (
      <>
        <Label text={t('addFriend.searching')} />
        <MemberRowsSkeleton withButton />
      </>
    );
  }
  if (users.length > 0) {
    return (
      <LongList
        contentContainerStyle={{ paddingBottom }}
        data={users}
        key={term}
        keyboardDismissMode={DISMISS_ON_DRAG}
        keyOf={keyOf}
        ListHeaderComponent={<Label text={t('addFriend.resultCount', { count: users.length })} />}
        Row={Row}
        shared={{ friends, onOpenProfile, firstId: users[0]?.id, langue: i18n.language }}
        testID="decouvrir-resultats"
      />
    );
  }

  function state(): EtatV2Props {
    if (!isSearchable(term)) {
      return { type: 'vide', titre: t('addFriend.searchPromptTitle'), phrase: t('addFriend.searchPromptHint') };
    }
    if (!isSuccess) {
      const action = { libelle: t('common.retry'), onPress: () => void refetch() };
      return { type: 'erreur', titre: t('addFriend.searchErrorTitle'), phrase: t('addFriend.searchErrorHint'), action };
    }
    return {
      type: 'vide',
      titre: t('addFriend.noUserFoundTitle', { query: term }),
      phrase: t('addFriend.noUserFoundHint'),
      action: onInviter && { libelle: t('addFriend.inviteByLink'), onPress: onInviter },
    };
  }
  return (
    <ScrollView
      contentContainerStyle={{ paddingBottom }}
      keyboardDismissMode={DISMISS_ON_DRAG}
      keyboardShouldPersistTaps="handled"
    >
      <EtatV2 {...state()} compact />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ label: { paddingHorizontal: MESURES_V2.marge, paddingVertical: ESPACES_V2.m } });
