import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import type { Stack } from '#/core/navigation/stack';
import { useUserId } from '#/features/auth/useAuth';
import type { Group, GroupMember } from '#/features/leagues/group';
import { useGroupMembers } from '#/features/leagues/leagueQueries';
import { LeagueList } from '#/features/leagues/page/frame/LeagueList';
import { Placeholders } from '#/features/leagues/page/kit/Placeholders';
import { isUnread, SectionFailure } from '#/features/leagues/page/kit/SectionFailure';
import type { RowProps } from '#/ui/lists/LongList';
import { FeuilleMembre } from './FeuilleMembre';
import { RangeeMembre } from './RangeeMembre';
import { useActionsMembre } from './useActionsMembre';

interface Shared {
  members: readonly GroupMember[];
  myId: string | undefined;
  open: (member: GroupMember) => void;
}

const MemberRow = memo(function MemberRow({ item, shared: { members, myId, open } }: RowProps<GroupMember, Shared>) {
  return (
    <RangeeMembre
      derniere={item === members.at(-1)}
      estMoi={item.userId === myId}
      membre={item}
      onPress={open}
      premiere={item === members[0]}
    />
  );
});

const keyOf = ({ userId }: GroupMember) => userId;

export function MembersTab({ group, navigation }: { group: Group; navigation: Stack }) {
  const { t } = useTranslation();
  const myId = useUserId();
  const query = useGroupMembers(group.id);
  const members = query.data ?? [];
  const sheet = useActionsMembre({ groupId: group.id, monRole: group.myRole, moi: myId, navigation });
  return (
    <>
      <LeagueList
        data={members}
        keyOf={keyOf}
        ListEmptyComponent={
          isUnread(query) ? (
            <SectionFailure query={query} titre={t('refonteV2.ligue.membresPanneTitre')} />
          ) : (
            <Placeholders count={4} hauteur={56} />
          )
        }
        Row={MemberRow}
        shared={{ members, myId, open: sheet.ouvrir }}
        testID="ligue-membres"
      />
      <FeuilleMembre
        actions={sheet.actions}
        apresDescente={sheet.apresDescente}
        membre={sheet.membre}
        onClose={sheet.fermer}
      />
    </>
  );
}
