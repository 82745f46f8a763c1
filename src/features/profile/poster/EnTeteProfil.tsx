import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { cloudinaryPresets } from '#/design/images/cdn';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES, MESURES_V2, RAYONS } from '#/design/tokens/layout';
import { PROFIL_VERRE, VERRE } from '#/design/tokens/surfaceColors';
import { contour } from '#/design/tokens/surfaceStyles';
import { CouvertureGeneree } from '#/ui/avatars/CouvertureGeneree';
import { complementDeCible } from '#/ui/controls/cible';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';
import { type CompteurProfil, PosterCounters } from './PosterCounters';
import { PosterIdentity, type PosterMember } from './PosterIdentity';
import { degradeCouverture, hautIdentiteAttendu, placeDuPseudo } from './posterGeometry';
import { usePosterPicture } from './usePosterPicture';
import { miseEnPseudo } from './usernameFitting';

interface Props extends PosterMember {
  coverUrl?: string | null | undefined;
  compteurs: readonly CompteurProfil[];
  bio?: string | null | undefined;
  /** A quiet line under the bio. */
  meta?: string | undefined;
  gauche?: ReactNode;
  droite?: ReactNode;
  onChangerAvatar?: () => void;
  onChangerCouverture?: () => void;
  onAjouterBio?: (() => void) | undefined;
  onLayout?: (event: LayoutChangeEvent) => void;
}

const PILL = 34;
const PILL_SLOP = complementDeCible(PILL);

export function PastilleAjouterCouverture({ onPress }: { onPress: () => void }) {
  const label = useTranslation().t('refonte.profil.entete.ajouterCouverture');
  return (
    <Touchable
      accessibilityLabel={label}
      hitSlop={PILL_SLOP}
      onPress={() => onPress()}
      style={[styles.pill, styles.glass]}
      testID="profil-ajouter-couverture"
    >
      <Icon color={VERRE.texte} name="create-outline" size={15} />
      <TexteR couleur={VERRE.texte} maxFontSizeMultiplier={1.15} typo="meta">
        {label}
      </TexteR>
    </Touchable>
  );
}

function BioBand({ bio, meta, onAjouterBio }: Pick<Props, 'bio' | 'meta' | 'onAjouterBio'>) {
  const { t } = useTranslation();
  const { secondaire, texte, texteTertiaire } = useRefonteV2();
  const text = bio?.trim();
  if (!text && !onAjouterBio) return null;
  return (
    <View style={styles.band}>
      {text ? (
        <TexteR couleur={texte} testID="profil-bio">
          {text}
        </TexteR>
      ) : (
        <Touchable
          containerStyle={styles.hugging}
          hitSlop={PILL_SLOP}
          onPress={() => onAjouterBio?.()}
          style={[styles.pill, { backgroundColor: secondaire }]}
          testID="profil-ajouter-bio"
        >
          <Icon color={texte} name="add" size={15} />
          <TexteR couleur={texte} typo="metaFort">
            {t('refonte.profil.entete.ajouterBio')}
          </TexteR>
        </Touchable>
      )}
      <TexteR couleur={texteTertiaire} typo="meta">
        {meta ?? ' '}
      </TexteR>
    </View>
  );
}

/** The poster at the top of a profile. It runs under the status bar. */
export function EnTeteProfil(props: Props) {
  const { coverUrl, compteurs, bio, meta, gauche, droite, onAjouterBio, onLayout, ...rest } = props;
  const { onChangerAvatar, onChangerCouverture, ...member } = rest;
  const { width, fontScale } = useWindowDimensions();
  const top = useSafeAreaInsets().top + ESPACES.m;
  const photo = usePosterPicture('avatar', member.avatarUrl, onChangerAvatar);
  const cover = usePosterPicture('couverture', coverUrl, onChangerCouverture);
  const name = miseEnPseudo(member.pseudo, placeDuPseudo(width), fontScale);
  const shade = degradeCouverture(width / PROFIL_VERRE.ratio, top, hautIdentiteAttendu(name));
  const drawn = <CouvertureGeneree identifiant={member.identifiant} style={StyleSheet.absoluteFill} />;

  return (
    <View onLayout={onLayout} style={styles.header}>
      <View style={styles.cover}>
        {coverUrl?.trim() ? (
          <OptimizedImage
            garderLAncienne
            siIntrouvable={drawn}
            style={StyleSheet.absoluteFill}
            uri={cloudinaryPresets.profileHeaderCover(coverUrl)}
          />
        ) : (
          drawn
        )}
        <LinearGradient colors={shade.couleurs} locations={shade.positions} style={StyleSheet.absoluteFill} />
        {cover.press ? (
          <Touchable {...cover.press} flat noScale style={StyleSheet.absoluteFill} testID="profil-couverture" />
        ) : null}
        <View style={[styles.corners, { marginTop: top }]}>
          <View style={styles.buttons}>{gauche}</View>
          <View style={styles.buttons}>{droite}</View>
        </View>
        <View style={styles.middle}>
          {cover.behaviour === 'changer' && onChangerCouverture ? (
            <PastilleAjouterCouverture onPress={onChangerCouverture} />
          ) : null}
        </View>
        <View style={styles.identity}>
          <PosterIdentity {...member} name={name} photoPress={photo.press} />
          <PosterCounters compteurs={compteurs} />
        </View>
      </View>
      <BioBand bio={bio} meta={meta} onAjouterBio={onAjouterBio} />
      {photo.overlays}
      {cover.overlays}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { overflow: 'hidden' },
  cover: { width: '100%', aspectRatio: PROFIL_VERRE.ratio, overflow: 'hidden' },
  corners: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: MESURES_V2.marge,
    pointerEvents: 'box-none',
  },
  buttons: { flexDirection: 'row', gap: ESPACES.m },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  identity: { paddingHorizontal: ESPACES.xl, paddingBottom: ESPACES.xs, pointerEvents: 'box-none' },
  band: { gap: ESPACES.m, paddingTop: ESPACES.l, paddingHorizontal: MESURES_V2.marge },
  hugging: { alignSelf: 'flex-start' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES.s,
    minHeight: PILL,
    paddingHorizontal: ESPACES.ml,
    borderRadius: RAYONS.controle,
    borderCurve: 'continuous',
  },
  glass: { backgroundColor: PROFIL_VERRE.pastilleSombre, ...contour(PROFIL_VERRE.contourVerre) },
});
