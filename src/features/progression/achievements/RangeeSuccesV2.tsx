import type { TFunction } from 'i18next';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre, formatPct } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import type { Achievement } from '#/features/members/profileRecords';
import { PastilleXp } from '#/features/progression/kit/PastilleXp';
import { SplitBar } from '#/features/progression/kit/SplitBar';
import { objetDuSucces } from '#/features/shop/art/illustratedObjects';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { isUnlocked } from './achievementRules';

interface RangeeSuccesV2Props {
  succes: Achievement;
  sousTexte?: string | null;
  /** In place of the served reward. */
  xp?: number;
  onPress?: () => void;
}

function wordsOf({ succes, sousTexte, xp }: RangeeSuccesV2Props, t: TFunction) {
  const unlocked = isUnlocked(succes);
  const progress = unlocked ? 0 : (succes.progress ?? 0);
  const reward = xp ?? succes.reward ?? 0;
  const figure = { xp: formatNombre(reward) };
  const spoken = [
    succes.name,
    ...(unlocked ? [sousTexte || t('profile.succes.etatDebloque')] : [t('profile.succes.etatVerrouille'), sousTexte]),
    progress > 0 && t('profile.succes.lockedProgress', { percent: Math.round(progress) }),
    reward > 0 && t(unlocked ? 'profile.succes.rewardXpLuGagne' : 'profile.succes.rewardXpLuAGagner', figure),
  ];
  const pill = reward > 0 ? t('profile.succes.rewardXp', figure) : null;
  return { unlocked, progress, pill, label: spoken.filter(Boolean).join(', ') };
}

/** It has no side margin of its own. */
export const RangeeSuccesV2 = memo(function RangeeSuccesV2({ succes, sousTexte, xp, onPress }: RangeeSuccesV2Props) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const { unlocked, progress, pill, label } = wordsOf({ succes, sousTexte, xp }, t);
  const content = (
    <>
      <ObjetIllustre objet={objetDuSucces(succes.icon)} taille={56} verrouille={!unlocked} />
      <View style={styles.texts}>
        <TexteV2 typo="titreCarte">{succes.name}</TexteV2>
        {sousTexte ? (
          <TexteV2 couleur={texteTertiaire} typo="meta">
            {sousTexte}
          </TexteV2>
        ) : null}
        {progress > 0 ? (
          <View style={styles.progress}>
            <SplitBar immobile part={Math.min(1, progress / 100)} style={styles.bar} />
            <TexteV2 aria-hidden couleur={texteSecondaire} style={styles.percent} typo="meta">
              {formatPct(progress)}
            </TexteV2>
          </View>
        ) : null}
        {pill && isStacked ? <PastilleXp libelle={pill} style={styles.pillBelow} /> : null}
      </View>
      {pill && !isStacked ? <PastilleXp libelle={pill} style={styles.pillBeside} /> : null}
    </>
  );
  if (!onPress) {
    return (
      <View accessibilityLabel={label} accessible style={styles.row}>
        {content}
      </View>
    );
  }
  return (
    <Touchable
      accessibilityHint={t('profile.succes.ouvrirFicheIndice')}
      accessibilityLabel={label}
      accessibilityRole="button"
      flat
      onPress={onPress}
      scale="subtle"
      style={styles.row}
      testID={`succes-${succes.id}`}
    >
      {content}
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: COMPOSANTS_V2.rangee.ecart,
    minHeight: 76,
    paddingVertical: COMPOSANTS_V2.rangee.rembourrageV,
  },
  texts: { flex: 1, minWidth: 0, gap: ESPACES_V2.micro },
  progress: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m, marginTop: ESPACES_V2.xs },
  bar: { flex: 1, alignSelf: 'center' },
  percent: { fontVariant: ['tabular-nums'] },
  pillBeside: { alignSelf: 'center' },
  pillBelow: { marginTop: ESPACES_V2.xs },
});
