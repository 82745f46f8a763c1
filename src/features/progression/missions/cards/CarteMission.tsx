import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { CarteProgression } from '#/features/progression/kit/cards';
import { ROW_TEXTS, STACKED } from '#/features/progression/kit/listRow';
import { PastilleXp } from '#/features/progression/kit/PastilleXp';
import { SplitBar } from '#/features/progression/kit/SplitBar';
import { xpCreditee } from '#/features/progression/levels/levelRules';
import { avancee } from '#/features/progression/missions/missionModel';
import type { Mission } from '#/features/progression/missions/missionsApi';
import { objetDeMission } from '#/features/shop/art/illustratedObjects';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { countsOf } from './missionCounts';

export interface MissionShortcut {
  libelle: string;
  onPress: () => void;
}

interface CarteMissionProps {
  mission: Mission;
  action?: MissionShortcut | undefined;
  multiplicateur?: number;
}

export const CarteMission = memo(function CarteMission({ mission, action, multiplicateur = 1 }: CarteMissionProps) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const { id, title, description, reward } = mission;
  const progress = t('refonte.missions.surN', countsOf(mission));
  return (
    <CarteProgression style={styles.card} testID={`missions-en-cours-${id}`}>
      <ObjetIllustre objet={objetDeMission(mission.action)} taille={48} />
      <View style={ROW_TEXTS}>
        <View style={[styles.line, isStacked && STACKED]} testID={`missions-tete-${id}`}>
          <TexteV2 style={styles.title} typo="titreCarte">
            {title}
          </TexteV2>
          <PastilleXp libelle={t('refonte.missions.plusXp', { n: formatNombre(xpCreditee(reward, multiplicateur)) })} />
        </View>
        {description ? (
          <TexteV2 couleur={texteTertiaire} typo="meta">
            {description}
          </TexteV2>
        ) : null}
        <View style={[styles.line, styles.progress, isStacked && STACKED]} testID={`missions-progression-${id}`}>
          <SplitBar
            accessibilityLabel={progress}
            green
            part={avancee(mission)}
            style={isStacked ? styles.fullBar : styles.bar}
          />
          <TexteV2 aria-hidden couleur={texteSecondaire} typo="meta">
            {progress}
          </TexteV2>
        </View>
        {action ? (
          <BoutonV2 {...action} style={styles.shortcut} taille="petit" testID={`missions-raccourci-${id}`} />
        ) : null}
      </View>
    </CarteProgression>
  );
});

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: ESPACES_V2.ml },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: ESPACES_V2.m },
  title: { flexShrink: 1 },
  progress: { marginTop: ESPACES_V2.s },
  bar: { flex: 1, alignSelf: 'center' },
  fullBar: { alignSelf: 'stretch' },
  shortcut: { alignSelf: 'flex-start', marginTop: ESPACES_V2.m },
});
