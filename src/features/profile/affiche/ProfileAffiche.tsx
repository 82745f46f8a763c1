import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { withAlpha } from '#/design/images/withAlpha';
import { obsidienneDark } from '#/design/palette/obsidian';
import { onPhoto } from '#/design/palette/onPhoto';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { fontFamily } from '#/design/tokens/fonts';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { fs } from '#/design/tokens/typeScale';
import { nomDePalier } from '#/features/predictions/tierReading';
import type { CompteurProfil } from '#/features/profile/poster/PosterCounters';
import { AVATAR_RING, RATIO_AFFICHE } from '#/features/profile/poster/posterGeometry';
import { Icon } from '#/ui/icon/Icon';
import { AvatarImage } from '#/ui/images/AvatarImage';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { Text } from '#/ui/text/Text';
import { AfficheScrim, CouvertureParDefaut } from './afficheKit';

const AVATAR_AFFICHE = 80;
const TAILLE_COMPTEURS = 13;
// The poster is dark in every theme.
const APLAT_SANS_PHOTO = obsidienneDark.surfacePressed;
const ENCRE_SANS_PHOTO = obsidienneDark.text.tertiary;

interface Props {
  /** Absent while the member isn't known: the poster is then a plain fill. */
  username?: string;
  avatarUrl?: string | null;
  coverUrl?: string | null;
  tierName?: string;
  compteurs?: readonly CompteurProfil[];
  left?: ReactNode;
  right?: ReactNode;
  actions?: ReactNode;
}

function Cover({ username, coverUrl }: Props) {
  if (coverUrl) return <OptimizedImage style={StyleSheet.absoluteFill} uri={coverUrl} />;
  if (username) return <CouvertureParDefaut username={username} />;
  return (
    <View style={[StyleSheet.absoluteFill, styles.plain]}>
      <Icon color={ENCRE_SANS_PHOTO} name="image-outline" size={32} />
    </View>
  );
}

const Counters = ({ compteurs = [] }: Props) => (
  <View style={styles.counters}>
    {compteurs
      .filter(({ count }) => count !== null)
      .map(({ key, count, label }, place) => (
        <Text color={withAlpha(onPhoto.text, 0.85)} key={key} style={styles.counter}>
          <Text color={onPhoto.dot} style={styles.counter}>
            {place > 0 ? ' · ' : ''}
          </Text>
          <Text color={onPhoto.text} style={[styles.counter, styles.figure]}>
            {count}
          </Text>
          {` ${label}`}
        </Text>
      ))}
  </View>
);

/** The compact poster: name, tier and counters in one column beside the avatar. */
export function ProfileAffiche(props: Props) {
  const { username, avatarUrl, coverUrl, tierName, left, right, actions } = props;
  const { secondaire, surVert, vert } = useRefonteV2();
  return (
    <View style={styles.spaced}>
      <View style={[styles.stage, { backgroundColor: secondaire }]}>
        <Cover {...props} />
        <AfficheScrim sansPhoto={!coverUrl} />
        <View style={[styles.row, styles.corners]}>
          <View style={styles.row}>{left}</View>
          <View style={styles.row}>{right}</View>
        </View>
        <View style={styles.row}>
          <View style={styles.ring}>
            <AvatarImage size={AVATAR_AFFICHE} source={avatarUrl} username={username} />
          </View>
          <View style={styles.words}>
            <View style={styles.row}>
              <Text color={onPhoto.text} numberOfLines={1} style={styles.name}>
                {username}
              </Text>
              {tierName ? (
                <View style={[styles.pill, { backgroundColor: vert }]}>
                  <Text color={surVert} style={styles.tier}>
                    {nomDePalier(tierName)}
                  </Text>
                </View>
              ) : null}
            </View>
            <Counters {...props} />
          </View>
        </View>
      </View>
      {actions}
    </View>
  );
}

const styles = StyleSheet.create({
  spaced: { gap: ESPACES_V2.ml },
  stage: {
    width: '100%',
    aspectRatio: RATIO_AFFICHE,
    justifyContent: 'space-between',
    padding: ESPACES_V2.l,
    overflow: 'hidden',
  },
  plain: { alignItems: 'center', justifyContent: 'center', backgroundColor: APLAT_SANS_PHOTO },
  row: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  corners: { justifyContent: 'space-between' },
  ring: { borderRadius: radiusV2.pill, ...contour(onPhoto.text, AVATAR_RING) },
  words: { flex: 1, minWidth: 0, gap: ESPACES_V2.xs },
  name: { flexShrink: 1, fontFamily: fontFamily.bold, fontSize: fs(22), lineHeight: 26, letterSpacing: -0.7 },
  pill: { height: 24, justifyContent: 'center', paddingHorizontal: ESPACES_V2.m, borderRadius: radiusV2.chipOnPhoto },
  tier: { fontFamily: fontFamily.bold, fontSize: fs(11) },
  counters: { flexDirection: 'row', flexWrap: 'wrap', minHeight: 20 },
  counter: { fontFamily: fontFamily.regular, fontSize: fs(TAILLE_COMPTEURS) },
  figure: { fontVariant: ['tabular-nums'] },
});
