import type { TFunction } from 'i18next';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre, formatPct, formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { CarteProgression } from '#/features/progression/kit/cards';
import { EmblemeNiveau } from '#/features/progression/kit/EmblemeNiveau';
import { ROW_TEXTS } from '#/features/progression/kit/listRow';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { AFFICHER_REDUCTION_COMMISSION, BONUS_DE_NIVEAU_AFFICHE } from './displaySwitches';
import type { LevelReward } from './xpApi';

function pillsOf({ name, rewards }: LevelReward, t: TFunction) {
  const { unlocksVIPEvents, badgeId, bonusAmount, commissionReduction } = rewards ?? {};
  const pills: string[] = [];
  if (unlocksVIPEvents) pills.push(t('xp.vipAccess'));
  if (badgeId) pills.push(t('refonteV2.progression.badgeNom', { nom: name }));
  if (BONUS_DE_NIVEAU_AFFICHE && bonusAmount) pills.push(t('xp.bonusDeNiveau', { montant: formatZuv(bonusAmount) }));
  if (AFFICHER_REDUCTION_COMMISSION && commissionReduction) {
    pills.push(t('xp.reductionCommission', { part: formatPct(commissionReduction) }));
  }
  return pills;
}

export const CarteRecompense = memo(function CarteRecompense({ recompense }: { recompense: LevelReward }) {
  const { t } = useTranslation();
  const set = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const { level, name, claimed } = recompense;
  const levelText = t('refonte.missions.niveau', { n: formatNombre(level) });
  const obtained = claimed ? t('refonteV2.progression.obtenue') : null;
  const pills = pillsOf(recompense, t);
  const obtainedPill = obtained ? (
    <View
      style={[styles.pill, isStacked && styles.pillBelow, { backgroundColor: set.selection }]}
      testID="xp-recompense-obtenue"
    >
      <Icon color={set.vertTexte} name="checkmark" size={12} />
      <TexteV2 couleur={set.vertTexte} typo="metaFort">
        {obtained}
      </TexteV2>
    </View>
  ) : null;
  return (
    <CarteProgression style={styles.card}>
      <View
        accessibilityLabel={[name, levelText, obtained, ...pills].filter(Boolean).join(', ')}
        accessible
        style={styles.content}
        testID={`xp-recompense-${level}`}
      >
        <View style={styles.top}>
          <View style={claimed ? styles.dimmed : null} testID={claimed ? 'xp-embleme-obtenu' : undefined}>
            <EmblemeNiveau largeur={44} niveau={level} />
          </View>
          <View style={ROW_TEXTS}>
            <TexteV2 couleur={claimed ? set.texteSecondaire : set.texte} typo="titreCarte">
              {name}
            </TexteV2>
            <TexteV2 couleur={set.texteTertiaire} typo="meta">
              {levelText}
            </TexteV2>
            {isStacked ? obtainedPill : null}
          </View>
          {isStacked ? null : obtainedPill}
        </View>
        {pills.length > 0 ? (
          <View style={styles.pills}>
            {pills.map((text) => (
              <View key={text} style={[styles.pill, { backgroundColor: set.secondaire }]}>
                <TexteV2 couleur={set.texteSecondaire} typo="metaFort">
                  {text}
                </TexteV2>
              </View>
            ))}
          </View>
        ) : null}
      </View>
    </CarteProgression>
  );
});

const styles = StyleSheet.create({
  card: { marginBottom: ESPACES_V2.m },
  content: { gap: ESPACES_V2.ml },
  top: { flexDirection: 'row', alignItems: 'center', gap: COMPOSANTS_V2.rangee.ecart },
  dimmed: { opacity: 0.62 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.s },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.xs,
    maxWidth: '100%',
    minHeight: HAUTEURS_V2.pastille,
    paddingHorizontal: ESPACES_V2.m,
    borderRadius: RAYONS_V2.pastille,
  },
  pillBelow: { alignSelf: 'flex-start', marginTop: ESPACES_V2.xs },
});
