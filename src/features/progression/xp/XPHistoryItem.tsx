import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { lookUp } from '#/core/lookUp';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { LIST_ROW, ROW_TEXTS } from '#/features/progression/kit/listRow';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { quandDuGain } from './quandDuGain';
import type { XpHistoryEntry } from './xpApi';
import { XP_REASON_ICONS, XP_REASON_KEYS } from './xpReasons';

interface XPHistoryItemProps {
  transaction: XpHistoryEntry;
  maintenant: number;
  premiere?: boolean;
}

export const XPHistoryItem = memo(function XPHistoryItem({
  transaction,
  maintenant,
  premiere = false,
}: XPHistoryItemProps) {
  const { t, i18n } = useTranslation();
  const set = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const { reason, amount, createdAt } = transaction;
  const label = t(lookUp(XP_REASON_KEYS, reason) ?? 'refonteV2.progression.gainXp');
  const when = quandDuGain(createdAt, maintenant, t, i18n.language || 'fr');
  const figure = t(amount > 0 ? 'refonte.missions.plusXp' : 'refonteV2.progression.xpTotal', {
    n: formatNombre(amount),
  });
  const gain = (
    <TexteV2 couleur={amount > 0 ? set.or : set.texte} typo="titreCarte">
      {figure}
    </TexteV2>
  );
  return (
    <View
      accessibilityLabel={[label, when, figure].filter(Boolean).join(', ')}
      accessible
      style={[LIST_ROW, !premiere && filet(set.filet, 'haut')]}
      testID="xp-gain"
    >
      <View style={[styles.tile, { backgroundColor: set.carte }]}>
        <Icon color={set.texte} name={lookUp(XP_REASON_ICONS, reason) ?? 'sparkles'} size={18} />
      </View>
      <View style={ROW_TEXTS}>
        <TexteV2 numberOfLines={isStacked ? undefined : 2} typo="corpsFort">
          {label}
        </TexteV2>
        {when ? (
          <TexteV2 couleur={set.texteTertiaire} typo="meta">
            {when}
          </TexteV2>
        ) : null}
        {isStacked ? gain : null}
      </View>
      {isStacked ? null : gain}
    </View>
  );
});

const styles = StyleSheet.create({
  tile: { width: 36, height: 36, borderRadius: RAYONS_V2.carteListe, alignItems: 'center', justifyContent: 'center' },
});
