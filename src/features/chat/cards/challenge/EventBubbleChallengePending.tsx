import { memo, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatAmountCentimes } from '#/core/format/currency';
import { cloudinaryPresets } from '#/design/images/cdn';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useColors } from '#/design/theme/useTheme';
import { fontFamily } from '#/design/tokens/fonts';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { fs } from '#/design/tokens/typeScale';
import { Countdown } from '#/features/chat/cards/clock/Countdown';
import { ZoneDeCarte } from '#/features/chat/cards/ZoneDeCarte';
import type { CampDuDefi, Challenge } from '#/features/social/challenges/challenge';
import { campLibelle, oppose } from '#/features/social/challenges/challengeSides';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { Text } from '#/ui/text/Text';
import type { ActionsDuDefi } from './defi';
import { COTE_IMAGE, pendingStyles } from './pendingStyles';

interface PendingProps extends Omit<ActionsDuDefi, 'onPress'> {
  challenge: Pick<Challenge, 'event' | 'issue' | 'amount' | 'expiresAt'>;
  direction: 'incoming' | 'outgoing';
  accepted?: boolean;
  expired?: boolean;
  peerName: string;
  challengerName?: string;
}

const note = (words: string, color?: string) => (
  <Text color={color} style={styles.figures} variant="caption">
    {words}
  </Text>
);

/** The ends of the two rows and the footer, by state. */
function useZones({ challenge, direction, accepted, expired, peerName: name, challengerName, ...on }: PendingProps) {
  const { t } = useTranslation();
  const { text, role } = useColors();
  const amount = formatAmountCentimes(challenge.amount);
  const quiet = (words: string) => note(words, text.muted);
  const myStake = note(`${t('bubble.event.challenge.yourStake')} · ${amount} ZUV`);
  const button = (label: ReactNode, testID: string, onPress?: () => void) => (
    <ZoneDeCarte onPress={onPress} testID={testID}>
      {label}
    </ZoneDeCarte>
  );

  if (accepted) {
    return {
      kicker: t('refonte.conversation.defiAccepte'),
      first: myStake,
      second: quiet(t('bubble.event.challenge.peerStake', { name, amount })),
      footer: quiet(t('bubble.event.challenge.totalPot', { amount: formatAmountCentimes(2 * challenge.amount) })),
      below: button(note(`${t('bubble.event.challenge.viewChallenge')} →`), 'cta-view-challenge', on.onViewChallenge),
    };
  }
  if (expired) {
    return {
      kicker: t('refonte.conversation.defiExpire'),
      first: quiet(`${amount} ZUV`),
      footer: quiet(t('bubble.event.challenge.expired')),
      below: quiet(t('bubble.event.challenge.refunded', { name: challengerName || name })),
    };
  }
  if (direction === 'incoming') {
    const accept = (
      <Text color={text.inverse} style={[styles.accept, { backgroundColor: role.accentFill }]} variant="label">
        {t('bubble.event.challenge.acceptStake', { amount })}
      </Text>
    );
    return {
      kicker: t('bubble.event.challenge.kickerReceived'),
      first: quiet(t('bubble.event.challenge.chosenBy', { name })),
      second: button(accept, 'cta-accept-challenge', on.onAccept),
      footer: button(quiet(t('bubble.event.challenge.decline')), 'cta-decline-challenge', on.onDecline),
    };
  }
  return {
    kicker: t('bubble.event.challenge.kickerSent'),
    first: myStake,
    second: (
      <>
        {quiet(t('bubble.event.challenge.waitingFor', { name }))}
        <Countdown closesAt={challenge.expiresAt} />
      </>
    ),
    footer: button(quiet(t('bubble.event.challenge.cancel')), 'cta-cancel-challenge', on.onCancel),
  };
}

/** A challenge in few lines: one row a side. */
export const EventBubbleChallengePending = memo(function EventBubbleChallengePending(props: PendingProps) {
  const { brand, surfaces, text } = useColors();
  const { kicker, first, second, footer, below } = useZones(props);
  const { event, issue } = props.challenge;
  // The challenger's side comes first, but for the member's own once both have staked.
  const firstSide = props.accepted && props.direction === 'incoming' ? oppose(issue) : issue;

  const row = (side: CampDuDefi, end: ReactNode) => (
    <View style={[pendingStyles.row, { backgroundColor: surfaces.subtle }]}>
      <View style={[styles.marker, { backgroundColor: text.muted }]} />
      <Text numberOfLines={1} style={styles.side} variant="label">
        {campLibelle(event, side)}
      </Text>
      <View style={[pendingStyles.toTheEnd, styles.end]}>{end}</View>
    </View>
  );

  return (
    <View style={[pendingStyles.card, { backgroundColor: brand.surface }]}>
      <View style={pendingStyles.top}>
        <OptimizedImage
          borderRadius={borderRadius.md}
          size={COTE_IMAGE}
          uri={cloudinaryPresets.eventBubble(event?.imageUrl)}
        />
        <View style={pendingStyles.head}>
          {note(kicker, text.muted)}
          <Text numberOfLines={2} style={pendingStyles.title} variant="label">
            {event?.title}
          </Text>
        </View>
      </View>
      <View style={pendingStyles.rows}>
        {row(firstSide, first)}
        {row(oppose(firstSide), second)}
      </View>
      <View style={pendingStyles.footer}>
        {footer}
        {below}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  figures: { fontVariant: ['tabular-nums'] },
  marker: { width: 8, height: 8, borderRadius: radiusV2.bar },
  side: { flexShrink: 1, fontFamily: fontFamily.medium, fontSize: fs(12.5), lineHeight: 16 },
  end: { alignItems: 'flex-end', gap: 2 },
  accept: {
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    borderRadius: radiusV2.chip,
    fontFamily: fontFamily.semiBold,
    fontSize: fs(12.5),
    lineHeight: 15,
  },
});
