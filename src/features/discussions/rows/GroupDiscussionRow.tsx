import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { getLastMessagePreviewParts, plainPreview } from '#/features/discussions/previews';
import { normaliserVisibilite } from '#/features/leagues/betVisibility';
import { withAllowedStake } from '#/features/leagues/chat/betLines';
import { type Group, ligueMuette, memberCountOf } from '#/features/leagues/group';
import { RowFrame } from './RowFrame';
import type { RowHandlers } from './useAppuiLongDeRangee';
import { VignetteLigue } from './VignetteLigue';

interface Props extends RowHandlers {
  group: Group;
  currentUserId: string;
}

const FIELDS = [
  'id',
  'lastMessage',
  'name',
  'emoji',
  'avatarUrl',
  'coverUrl',
  'avatarBlurhash',
  'mutedAt',
  'myMutedAt',
  'betVisibility',
] as const;

/** Handlers aren't compared: a row keeps those of its last drawing. */
export const areGroupRowPropsEqual = (a: Props, b: Props) =>
  a.currentUserId === b.currentUserId &&
  (a.group.unreadCount ?? 0) === (b.group.unreadCount ?? 0) &&
  memberCountOf(a.group) === memberCountOf(b.group) &&
  FIELDS.every((field) => a.group[field] === b.group[field]);

export const GroupDiscussionRow = memo(function GroupDiscussionRow({ group, currentUserId, ...handlers }: Props) {
  const { t } = useTranslation();
  const { name } = group;
  const lastMessage =
    group.lastMessage && withAllowedStake(group.lastMessage, normaliserVisibilite(group.betVisibility), currentUserId);
  const count = memberCountOf(group);
  const preview =
    lastMessage || count === undefined
      ? getLastMessagePreviewParts(lastMessage, currentUserId, t)
      : plainPreview(t('groups.memberCount', { count }));
  return (
    <RowFrame
      {...handlers}
      detail={count}
      isMuted={ligueMuette(group)}
      name={name}
      preview={preview}
      sentAt={lastMessage?.createdAt}
      spokenName={count === undefined ? name : t('refonte.etatsSocial.ligueA11y', { nom: name, count })}
      testID={`discussion-ligue-${group.id}`}
      thumbnail={
        <VignetteLigue blurhash={group.avatarBlurhash} emoji={group.emoji} nom={name} photoUrl={group.avatarUrl} />
      }
      unread={group.unreadCount ?? 0}
    />
  );
}, areGroupRowPropsEqual);
