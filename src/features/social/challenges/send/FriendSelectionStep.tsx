import type { TFunction } from 'i18next';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { traduireAnciennete } from '#/core/format/ages';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { RangeeAmi, RechercheAmi, SeparateurAmis, SqueletteAmi } from '#/features/social/challenges/kit/friendRows';
import type { Friend } from '#/features/social/friends/friend';
import { DISMISS_ON_DRAG } from '#/ui/lists/dismissOnDrag';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';

const PLACEHOLDERS = [1, 2, 3, 4, 5, 6];
/** Who matches a search must be seen at the top. */
const NOT_ANCHORED = { disabled: true };
const keyOf = ({ id }: Friend) => id;

function presenceOf({ isOnline, lastSeen }: Friend, t: TFunction, language: string) {
  if (typeof isOnline !== 'boolean') return null;
  if (isOnline) return { enLigne: true, libelle: t('challenge.online') };
  const quand = traduireAnciennete(lastSeen, t, language);
  return { enLigne: false, libelle: quand ? t('social.presenceSeen', { quand }) : t('challenge.offline') };
}

interface Selection {
  selectedIds: ReadonlySet<string>;
  onToggleFriend: (id: string) => void;
}

const Row = memo(function Row({ item, shared }: RowProps<Friend, Selection>) {
  const { t, i18n } = useTranslation();
  return (
    <RangeeAmi
      cochee={shared.selectedIds.has(item.id)}
      id={item.id}
      onBasculer={shared.onToggleFriend}
      photoUrl={item.avatar ?? null}
      presence={presenceOf(item, t, i18n.language)}
      pseudo={item.username}
    />
  );
});

interface Props extends Selection {
  friends: readonly Friend[];
  friendsLoading: boolean;
  friendsError: boolean;
  onRetry: () => void;
  searchQuery: string;
  onSearchChange: (query: string) => void;
}

export const FriendSelectionStep = memo(function FriendSelectionStep(props: Props) {
  const { friends, friendsLoading, friendsError, onRetry, searchQuery, onSearchChange } = props;
  const { selectedIds, onToggleFriend } = props;
  const { t } = useTranslation();

  const list = () => {
    if (friendsLoading) {
      return (
        <EnChargement>
          {PLACEHOLDERS.map((place) => (
            <SqueletteAmi key={place} />
          ))}
        </EnChargement>
      );
    }
    if (friendsError && friends.length === 0) {
      return (
        <EtatV2
          action={{ libelle: t('common.retry'), onPress: onRetry }}
          compact
          phrase={t('social.friendsErrorHint')}
          titre={t('social.friendsErrorTitle')}
          type="erreur"
        />
      );
    }
    const nobody = searchQuery
      ? { titre: t('challenge.noFriendsFound') }
      : { titre: t('challenge.noFriends'), phrase: t('challenge.noFriendsHint') };
    return (
      <LongList
        data={friends}
        ItemSeparatorComponent={SeparateurAmis}
        keyboardDismissMode={DISMISS_ON_DRAG}
        keyOf={keyOf}
        ListEmptyComponent={<EtatV2 {...nobody} compact type="vide" />}
        maintainVisibleContentPosition={NOT_ANCHORED}
        Row={Row}
        shared={{ selectedIds, onToggleFriend }}
        testID="defier-liste-amis"
      />
    );
  };

  return (
    <>
      <View style={styles.search}>
        <RechercheAmi onChange={onSearchChange} placeholder={t('challenge.searchFriend')} valeur={searchQuery} />
      </View>
      <View style={styles.list}>{list()}</View>
    </>
  );
});

const styles = StyleSheet.create({
  search: { paddingHorizontal: MESURES_V2.marge, paddingVertical: ESPACES_V2.m },
  list: { flex: 1 },
});
