import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { PointsBilanV2 as PointsDuBilan } from '#/features/social/friends/BandeauBilanDefis';
import { type FriendBalance, lectureBilan } from '#/features/social/friends/friendBalance';
import { PointsDeConduite } from '#/ui/controls/PointsDeConduite';
import { Icon } from '#/ui/icon/Icon';
import { LigneMeta } from '#/ui/text/LigneMeta';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  pseudo: string;
  bio?: string | undefined;
  /** As it is written, and as the number that picks the plural. */
  score?: { nombre: string; valeur: number } | undefined;
  membreDepuis?: string | undefined;
  onScore?: () => void;
  actions: ReactNode;
  differenceAmiSuivre: boolean;
  bilan?: FriendBalance | undefined;
}

const SCORE_SLOP = { top: ESPACES_V2.l, bottom: ESPACES_V2.ml };

function ScoreLine({ score, membreDepuis, onScore }: Pick<Props, 'score' | 'membreDepuis' | 'onScore'>) {
  const { t } = useTranslation();
  const { texte, texteTertiaire } = useRefonteV2();
  const points = score && t('refonteV2.profilJoueur.pointsDevins', { count: score.valeur });
  const strong = score && ({ fort: score.nombre, typo: 'metaGras', couleur: texte, suite: ` ${points}` } as const);
  const isButton = score && onScore;
  const text = (
    <View style={styles.shrinks} testID={isButton ? undefined : 'profil-meta'}>
      <LigneMeta morceaux={[strong, membreDepuis]} />
    </View>
  );
  if (!isButton) return text;
  return (
    <Touchable
      accessibilityHint={t('refonteV2.profilJoueur.detailsScoreA11y')}
      accessibilityLabel={[`${score.nombre} ${points}`, membreDepuis].filter(Boolean).join(' · ')}
      containerStyle={styles.hugging}
      hitSlop={SCORE_SLOP}
      noScale
      onPress={() => onScore()}
      style={styles.score}
      testID="profil-meta"
    >
      {text}
      <Icon color={texteTertiaire} name="chevron-forward" size={14} />
    </Touchable>
  );
}

function DifferenceAmiSuivre({ pseudo }: { pseudo: string }) {
  const { t } = useTranslation();
  const { carte, texteSecondaire } = useRefonteV2();
  return (
    <View style={[styles.explanation, { backgroundColor: carte }]} testID="profil-ami-ou-suivre">
      <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
        <TexteV2 typo="corpsSerreGras">{t('refonte.profil.relation.ami')}</TexteV2>
        {`${t('refonteV2.profilJoueur.amiExplication', { pseudo })} `}
        <TexteV2 typo="corpsSerreGras">{t('refonte.profil.relation.suivre')}</TexteV2>
        {t('refonteV2.profilJoueur.suivreExplication')}
      </TexteV2>
    </View>
  );
}

export function BilanEntreVous({ bilan }: { bilan: FriendBalance }) {
  const { t } = useTranslation();
  const { piste, texteSecondaire } = useRefonteV2();
  const wraps = useTexteTresGrand();
  const label = t('refonte.amis.entreVous');
  return (
    <View
      accessibilityLabel={t('refonte.pari.optionA11y', { libelle: label, valeur: lectureBilan(t, bilan) })}
      accessible
      style={[styles.record, wraps && styles.wrapping]}
      testID="profil-bilan-defis"
    >
      <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
        {label}
      </TexteV2>
      {wraps ? null : <PointsDeConduite couleur={piste} />}
      <View style={styles.dots}>
        <PointsDuBilan suite={bilan.suite} />
      </View>
      <TexteV2 typo="corpsSerreGras">{`${bilan.gagnes} – ${bilan.perdus}`}</TexteV2>
    </View>
  );
}

/** Under a player's poster: who they are, and what is between the two of you. */
export function BandeDuJoueur({ pseudo, bio, actions, differenceAmiSuivre, bilan, ...line }: Props) {
  const hasLine = Boolean(line.score || line.membreDepuis);
  return (
    <View style={styles.band} testID="profil-bande">
      <View style={styles.words}>
        {bio ? <TexteV2 testID="profil-bio">{bio}</TexteV2> : null}
        {hasLine ? <ScoreLine {...line} /> : null}
      </View>
      {actions ? <View style={Boolean(bio || hasLine) && styles.actions}>{actions}</View> : null}
      {differenceAmiSuivre ? <DifferenceAmiSuivre pseudo={pseudo} /> : null}
      {bilan ? <BilanEntreVous bilan={bilan} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { paddingTop: ESPACES_V2.lx, paddingHorizontal: MESURES_V2.marge },
  words: { gap: ESPACES_V2.m },
  hugging: { alignSelf: 'flex-start', maxWidth: '100%' },
  shrinks: { flexShrink: 1 },
  score: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.xs },
  actions: { marginTop: ESPACES_V2.lx },
  explanation: {
    marginTop: ESPACES_V2.l,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.bloc,
    borderCurve: 'continuous',
  },
  record: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: ESPACES_V2.m,
    marginTop: ESPACES_V2.m,
    paddingVertical: COMPOSANTS_V2.registre.rembourrage,
  },
  wrapping: { flexWrap: 'wrap' },
  dots: { alignSelf: 'center' },
});
