import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { useBalanceConnu } from '#/features/auth/balance';
import { Libelle } from '#/features/betting/steps/blocks/Libelle';
import { type LigneDeRegistre, Registre } from '#/ui/controls/Registre';
import { Reglette } from '#/ui/ruler/Reglette';
import { TexteV2 } from '#/ui/text/TexteV2';
import { chiffresDuDefi } from './reglesDuDefi';
import type { Stake } from './useStake';

/** Texts stand a little further in than the controls. */
const RETRAIT_DEFI = MESURES_V2.retraitTexte - MESURES_V2.marge;

interface StakeProps {
  stake: Stake;
  /** Under the ruler; the minimum when absent. */
  indication?: string;
  /** Why there is no stake to choose. */
  shortText: string;
  /** What is on its way must stay what is shown. */
  isLocked: boolean;
}

export function StakeField({ stake, indication, shortText, isLocked }: StakeProps) {
  const { t } = useTranslation();
  const { texteTertiaire, erreur } = useRefonteV2();
  const balance = useBalanceConnu();
  const { minZuv, maxZuv, soldeInsuffisant } = stake.bornes;
  const hint = indication ?? t('refonteV2.parier.indicationReglette', { minimum: formatZuv(minZuv * 100) });
  const known = balance !== null && (
    <TexteV2 couleur={texteTertiaire} typo="metaGras">
      {`${t('refonte.pari.soldeLibelle')} ${formatZuv(balance)}`}
    </TexteV2>
  );
  return (
    <View style={[styles.field, isLocked && styles.locked]}>
      <Libelle droite={known} texte={t('refonte.pari.taMise')} />
      <Reglette
        indication={soldeInsuffisant ? undefined : hint}
        maxZuv={maxZuv}
        minZuv={minZuv}
        onChange={(miseZuv) => !isLocked && stake.choose(miseZuv)}
        testID="defier-reglette"
        valeurZuv={stake.miseZuv}
      />
      {soldeInsuffisant ? (
        <TexteV2 accessibilityLiveRegion="polite" align="center" couleur={erreur} style={styles.below} typo="meta">
          {shortText}
        </TexteV2>
      ) : null}
    </View>
  );
}

interface FiguresProps {
  miseZuv: number;
  friends: number;
  /** The label of the member's side, once it is chosen. */
  issue: string | undefined;
}

/** A line may end at a hyphen, and tear "Au-dessus" apart. */
const unbroken = (label: string) => label.replaceAll('-', '\u2011');

/** What a challenge brings. To several friends, each one is a bet of its own. */
export function ChallengeFigures({ miseZuv, friends, issue }: FiguresProps) {
  const { t } = useTranslation();
  const { potCentimes, gainNetCentimes, totalEngageCentimes, gainNetTotalCentimes } = chiffresDuDefi(miseZuv, friends);
  const gain = (libelle: string, net: number): LigneDeRegistre => ({
    libelle,
    valeur: `${t('refonte.pari.auMoins')} ${formatZuv(net, { signe: true })}`,
    total: true,
    fort: true,
  });
  const lignes =
    friends > 1
      ? [
          { libelle: t('refonteV2.defier.totalSiTous'), valeur: formatZuv(totalEngageCentimes) },
          { libelle: t('refonteV2.defier.gainParDefi'), valeur: formatZuv(gainNetCentimes, { signe: true }) },
          gain(t('refonteV2.defier.gainNetSiTous'), gainNetTotalCentimes),
        ]
      : [
          { libelle: t('refonteV2.defier.potSiAccepte'), valeur: formatZuv(potCentimes) },
          gain(
            issue ? t('refonteV2.defier.gainNetSi', { issue: unbroken(issue) }) : t('refonte.pari.gainNet'),
            gainNetCentimes,
          ),
        ];
  return <Registre lignes={lignes} style={styles.below} />;
}

export function ChallengeNote({ children }: { children: string }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2 couleur={texteTertiaire} style={styles.below} typo="meta">
      {children}
    </TexteV2>
  );
}

const styles = StyleSheet.create({
  field: { gap: ESPACES_V2.m, marginTop: ESPACES_V2.lx },
  // Not greyed out: the ruler would lose its link, and the button under the finger would move.
  locked: { pointerEvents: 'none' },
  below: { marginTop: ESPACES_V2.ml, marginHorizontal: RETRAIT_DEFI },
});
