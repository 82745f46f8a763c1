import { memo, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatCompactCount, formatCompactZuv } from '#/core/format/amounts';
import { formatCloseTime } from '#/core/format/dates';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { Appui } from '#/features/feed/cards/parts/Appui';
import type { BarreActionsProps } from '#/features/feed/cards/parts/BarreActionsV2';
import { useCoeur } from '#/features/feed/cards/parts/useCoeur';
import { Icon, type IconName } from '#/ui/icon/Icon';
import { TexteR } from '#/ui/text/TexteR';

const TOUCH_AREA = { top: 8, bottom: 8, left: 12, right: 12 };

interface Props extends Omit<BarreActionsProps, 'gauche' | 'aideRepublier'> {
  /** Given, even as 0, the bettors and the closing time take the place of the comments. */
  bettorsCount?: number;
  onBettorsPress?: () => void;
  closesAt?: string;
  locale?: string;
  viewCount?: number;
  /** In hundredths of a ZUV. */
  volume?: number;
}

interface ItemProps {
  icon?: IconName;
  active?: boolean;
  text?: string | number | false;
  label: string;
  /** Only to be read. */
  inert?: boolean;
  onPress?: () => void;
  animate?: (icon: ReactNode) => ReactNode;
}

function Item({ icon, active = false, text, label, inert = false, onPress, animate }: ItemProps) {
  const { texte, texteSecondaire } = useRefonte();
  const ink = active ? texte : texteSecondaire;
  const weight = icon === 'repeat' ? 'bold' : 'fill';
  const picture = icon ? <Icon color={ink} name={icon} size={20} weight={active ? weight : 'regular'} /> : null;
  return (
    <Appui eteint={!inert && !onPress} hitSlop={TOUCH_AREA} libelle={label} onPress={onPress} style={styles.item}>
      {animate ? animate(picture) : picture}
      {text ? (
        <TexteR couleur={ink} numberOfLines={1} style={styles.count} typo="meta">
          {text}
        </TexteR>
      ) : null}
    </Appui>
  );
}

function Market({ bettorsCount = 0, onBettorsPress, closesAt, locale }: Props) {
  const { t } = useTranslation();
  const closing = formatCloseTime(closesAt, locale);
  return (
    <>
      <Item
        icon="people"
        label={t('feed.bettorsCount', { count: bettorsCount })}
        onPress={onBettorsPress}
        text={String(bettorsCount)}
      />
      {closing ? <Item icon="time" inert label={`${t('feed.closesIn')} ${closing}`} text={closing} /> : null}
    </>
  );
}

export const EngagementBar = memo(function EngagementBar(props: Props) {
  const { totalReactions, commentCount, isReposted, viewCount = 0, volume = 0, onReact } = props;
  const { t } = useTranslation();
  const reacted = props.myReaction != null;
  const heart = useCoeur(reacted, onReact);
  const staked = volume > 0 && t('market.meta.volume', { amount: formatCompactZuv(volume) });

  return (
    <View style={[styles.group, styles.bar]}>
      <View style={[styles.group, styles.left]}>
        {onReact ? (
          <Item
            active={reacted}
            animate={heart.animer}
            icon="heart"
            label={t('feed.reactionsCount', { count: totalReactions })}
            onPress={heart.presser}
            text={totalReactions}
          />
        ) : null}
        {props.bettorsCount === undefined ? (
          <Item
            icon="chatbubble"
            label={t('feed.commentsCount', { count: commentCount })}
            onPress={props.onComment}
            text={commentCount}
          />
        ) : (
          <Market {...props} />
        )}
        {staked ? <Item inert label={staked} text={staked} /> : null}
        <Item
          active={isReposted}
          icon="repeat"
          label={t(isReposted ? 'feed.unrepost' : 'feed.repost')}
          onPress={props.onRepost}
          text={props.repostCount}
        />
      </View>
      {viewCount > 0 ? (
        <Item icon="eye" inert label={`${viewCount} ${t('feed.views')}`} text={formatCompactCount(viewCount)} />
      ) : null}
      <Item active={props.isBookmarked} icon="bookmark" label={t('feed.save')} onPress={props.onBookmark} />
      <Item icon="share-social" label={t('feed.share')} onPress={props.onShare} />
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { minHeight: 40, paddingTop: 8 },
  group: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  left: { flex: 1 },
  item: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 4, minHeight: 32 },
  count: { flexShrink: 1, fontVariant: ['tabular-nums'] },
});
