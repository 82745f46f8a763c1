import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { formatAmountCentimes } from '#/core/format/currency';
import { formatDuration } from '#/core/format/durations';
import { motion } from '#/design/motion/motion';
import { mouvementReduit } from '#/design/motion/useMouvementReduit';
import { obsidienneDark } from '#/design/palette/obsidian';
import { SOMBRE_V2 } from '#/design/tokens/colorSets';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { pointilles } from '#/design/tokens/surfaceStyles';
import { RegistreCeremonie } from '#/features/ceremonies/kit/RegistreCeremonie';
import { useLoop } from '#/features/ceremonies/kit/useLoop';
import type { MatchingBet } from '#/features/ceremonies/queue/records';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

const { carte, secondaire, texte, texteSecondaire, texteTertiaire, anneauVide, vert, surVert } = SOMBRE_V2;
const { accent, text, surfaceElevated } = obsidienneDark;

// The stage is dark in every theme, and side B wears the neutral inks.
const tintOf = (side?: string) =>
  side === 'A' ? { ink: accent.text, fill: accent.tint } : { ink: text.secondary, fill: surfaceElevated };

const stakeText = (amount: number) => `${formatAmountCentimes(amount)} ZUV`;

const VERSUS = 'VS';

const Versus = () => (
  <TexteV2 couleur={texteTertiaire} typo="metaGras">
    {VERSUS}
  </TexteV2>
);

function SiegeVide() {
  const breath = useLoop(950, { easing: motion.easing.iosCubic, reverses: true });
  const style = useAnimatedStyle(() => ({ opacity: 1 - 0.5 * breath.get() }));
  return (
    <Animated.View style={[styles.disc, pointilles(anneauVide), style]}>
      <Icon color={anneauVide} name="person-outline" size={28} />
    </Animated.View>
  );
}

export function Seats({ issueSide }: Pick<MatchingBet, 'issueSide'>) {
  const { ink, fill } = tintOf(issueSide);
  return (
    <View aria-hidden style={styles.seats}>
      <View style={[styles.disc, { backgroundColor: fill }]}>
        <Icon active color={ink} name="person" size={28} />
      </View>
      <Versus />
      <SiegeVide />
    </View>
  );
}

function CompteurDeRecherche() {
  const { t } = useTranslation();
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setSeconds((passed) => passed + 1), 1000);
    return () => clearInterval(timer);
  }, []);
  return (
    <TexteV2 align="center" couleur={texteTertiaire} style={styles.figures} typo="meta">
      {`${formatDuration(seconds)} ${t('ceremony.matching.searchingElapsed')}`}
    </TexteV2>
  );
}

export function SearchCard({ issue, amount }: MatchingBet) {
  const { t } = useTranslation();
  const lignes = [
    { libelle: t('ceremony.matching.yourStake'), valeur: stakeText(amount) },
    { libelle: t('ceremony.matching.yourSide'), valeur: issue },
  ];
  return (
    <>
      <View style={[styles.card, styles.padded]}>
        <RegistreCeremonie lignes={lignes} />
      </View>
      <CompteurDeRecherche />
    </>
  );
}

export function ResultDisc({ icon, isGood = false }: { icon: string; isGood?: boolean }) {
  const scale = useSharedValue(mouvementReduit() ? 1 : 0.88);
  useEffect(() => scale.set(withSpring(1, motion.spring.snappy)), [scale]);
  const style = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <Animated.View style={[styles.disc, { backgroundColor: isGood ? vert : secondaire }, style]}>
      <Icon color={isGood ? surVert : texte} name={icon} size={30} />
    </Animated.View>
  );
}

export function DuelCard({ issue, issueSide, amount }: MatchingBet) {
  const { t } = useTranslation();
  const { ink, fill } = tintOf(issueSide);
  return (
    <View style={[styles.card, styles.duel]}>
      <View style={[styles.half, { backgroundColor: fill }]}>
        <TexteV2 couleur={texteSecondaire} typo="meta">
          {t('ceremony.matching.you')}
        </TexteV2>
        <TexteV2 numberOfLines={1} typo="titreCarte">
          {issue}
        </TexteV2>
        <TexteV2 couleur={ink} typo="issueGras">
          {stakeText(amount)}
        </TexteV2>
      </View>
      <View style={styles.half}>
        <TexteV2 couleur={texteSecondaire} typo="meta">
          {t('ceremony.matching.opponent')}
        </TexteV2>
        <Icon active color={texteSecondaire} name="person" size={36} />
      </View>
      <View aria-hidden style={styles.between}>
        <Versus />
      </View>
    </View>
  );
}

export function RefundCard({ amount }: Pick<MatchingBet, 'amount'>) {
  const { t } = useTranslation();
  return (
    <View style={[styles.card, styles.padded]}>
      <TexteV2 align="center" couleur={texteSecondaire} typo="meta">
        {t('ceremony.matching.refunded')}
      </TexteV2>
      <TexteV2 align="center" typo="montantFort">
        {stakeText(amount)}
      </TexteV2>
    </View>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  seats: { ...centred, flexDirection: 'row', gap: ESPACES_V2.lx },
  disc: { ...centred, alignSelf: 'center', width: 72, height: 72, borderRadius: RAYONS_V2.rond },
  figures: { fontVariant: ['tabular-nums'] },
  card: { borderRadius: RAYONS_V2.bloc, backgroundColor: carte, overflow: 'hidden' },
  padded: { padding: ESPACES_V2.l, gap: ESPACES_V2.xs },
  duel: { flexDirection: 'row' },
  half: { ...centred, flex: 1, gap: ESPACES_V2.xs, paddingVertical: ESPACES_V2.l, paddingHorizontal: ESPACES_V2.xl },
  between: {
    ...centred,
    position: 'absolute',
    left: '50%',
    top: '50%',
    margin: -18,
    width: 36,
    height: 36,
    borderRadius: RAYONS_V2.rond,
    backgroundColor: secondaire,
  },
});
