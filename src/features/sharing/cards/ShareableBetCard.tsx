import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatAmountCentimes } from '#/core/format/currency';
import type { ImageGradient } from '#/design/images/imageColors';
import { radiusV2, v2ColorsDark } from '#/design/palette/shapes';
import { spacing } from '#/design/tokens/spacing';
import { Halo } from '#/features/sharing/frame/Halo';
import { type BetCardData, lienDuQrV2, netGainOf } from '#/features/sharing/shareCardData';
import type { Equipment } from '#/features/shop/shopRecords';
import { AvatarImage } from '#/ui/images/AvatarImage';
import { GradientFill } from '#/ui/images/GradientFill';
import { QrCode } from '#/ui/qr/QrCode';
import { Text } from '#/ui/text/Text';
import { BadgeOverlay } from './BadgeOverlay';
import { BetCardCover } from './BetCardCover';
import { coteQr, LARGEUR_CARTE_PARTAGE } from './betCardFacts';
import { type Capturable, CapturedCard } from './CapturedCard';
import { letters, quoted } from './cardLetters';
import { useDegradeAffiche } from './useDegradeAffiche';

const { brand, text, status } = v2ColorsDark;
const QR = { dark: '#0A0B0C', light: '#F7F8F8', margin: 6 };

interface Author {
  equipped?: Equipment | undefined;
  username?: string | undefined;
  avatarUrl?: string | null | undefined;
}

interface ShareableBetCardProps extends Author, Capturable {
  data: BetCardData;
  legende?: string | null | undefined;
  emoji?: string | null | undefined;
  largeur?: number;
  /** Takes the place of the colours read from the event's picture. */
  degrade?: ImageGradient;
}

/** A bet in the colours of its event, with the code that opens it. */
export function ShareableBetCard(props: ShareableBetCardProps) {
  const { data, legende, emoji, largeur = LARGEUR_CARTE_PARTAGE, degrade, ref, ...author } = props;
  const { t } = useTranslation();
  const fromPicture = useDegradeAffiche(data.eventImageUrl);
  const { haut, milieu, bas } = degrade ?? fromPicture;
  const caption = legende?.trim();
  const link = lienDuQrV2(data);
  return (
    <CapturedCard ref={ref} style={[styles.card, { width: largeur }]} testID="carte-pari">
      <BetCardCover data={data} emoji={emoji} largeur={largeur} />
      <View style={styles.body}>
        <GradientFill colors={[haut, milieu, bas]} offsets={[0, 0.46, 1]} />
        <Halo opacite={0.1} />
        <View style={styles.blocks}>
          <View style={styles.block}>
            <Label>{t('share.card.myPrediction')}</Label>
            <Text color={text.main} numberOfLines={2} style={styles.issue}>
              {data.issue}
            </Text>
          </View>
          <Stake data={data} />
        </View>
        {caption ? (
          <Text color={text.secondary} numberOfLines={2} style={styles.small}>
            {quoted(caption)}
          </Text>
        ) : null}
        <View style={styles.row}>
          <Identity {...author} />
          {link ? (
            <View style={styles.qr} testID="carte-pari-qr">
              <QrCode dark={QR.dark} level="M" light={QR.light} size={coteQr(largeur) - 2 * QR.margin} value={link} />
            </View>
          ) : null}
        </View>
      </View>
    </CapturedCard>
  );
}

const Label = ({ children }: { children: string }) => (
  <Text color={text.tertiary} numberOfLines={1} style={styles.label}>
    {children}
  </Text>
);

function Stake({ data }: { data: BetCardData }) {
  const { t } = useTranslation();
  const gain = netGainOf(data);
  // A status may tell of a bet without its stake.
  const stake = Number.isFinite(data.amount) ? formatAmountCentimes(data.amount) : '—';
  return (
    <View style={styles.block}>
      <Label>{t(gain ? 'share.card.netGain' : 'share.card.stake')}</Label>
      <Text color={gain ? status.success : text.main} numberOfLines={1} style={styles.amount}>
        {gain ? `+${formatAmountCentimes(gain)}` : stake}
        <Text color={gain ? status.success : text.secondary} style={styles.unit}>
          {' ZUV'}
        </Text>
      </Text>
      {gain ? (
        <Text color={text.secondary} style={styles.small}>
          {t('share.card.stakeLine', { amount: stake })}
        </Text>
      ) : null}
    </View>
  );
}

function Identity({ username, avatarUrl, equipped }: Author) {
  const { t } = useTranslation();
  return (
    <View style={styles.block}>
      {username ? (
        <View style={styles.row}>
          <AvatarImage size={24} source={avatarUrl} username={username} />
          <Text color={text.main} numberOfLines={1} style={styles.name}>
            {username}
          </Text>
          {equipped ? <BadgeOverlay equipped={equipped} size="small" /> : null}
        </View>
      ) : null}
      <Label>{t('share.joinFooter')}</Label>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radiusV2.group, borderCurve: 'continuous', overflow: 'hidden', backgroundColor: brand.surface },
  body: { gap: spacing.md, padding: 14, overflow: 'hidden' },
  blocks: { flexDirection: 'row', gap: spacing.md },
  block: { flex: 1, gap: spacing.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  label: letters('medium', 10.5),
  issue: letters('semiBold', 14),
  amount: { ...letters('semiBold', 22), fontVariant: ['tabular-nums'] },
  unit: letters('bold', 13.5),
  small: letters('regular', 12.5),
  name: { ...letters('semiBold', 12.5), flexShrink: 1 },
  qr: { padding: QR.margin, borderRadius: 10, borderCurve: 'continuous', backgroundColor: QR.light },
});
