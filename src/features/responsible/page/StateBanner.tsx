import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { formatJourEtHeure } from '#/core/format/dates';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { SelfExclusionState } from '#/features/responsible/gamblingRecords';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Card } from './pageParts';

/** The pause or the exclusion in force. */
export function StateBanner({ state: { kind, excludedUntil } }: { state: SelfExclusionState }) {
  const { t } = useTranslation();
  const { texte } = useRefonteV2();
  const isPause = kind === 'PAUSE';
  const until = isPause ? 'refonte.jeuResponsable.etatPause' : 'refonte.jeuResponsable.etatExclusion';
  return (
    <Card
      accessibilityLiveRegion="polite"
      accessibilityRole="alert"
      style={styles.banner}
      testID="jeu-responsable-etat"
    >
      <Icon color={texte} name={isPause ? 'pause-outline' : 'lock-closed-outline'} size={20} />
      <TexteV2 style={styles.text} typo="corpsFort">
        {excludedUntil
          ? t(until, { date: formatJourEtHeure(excludedUntil) })
          : t('refonte.jeuResponsable.etatDefinitif')}
      </TexteV2>
    </Card>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, marginTop: ESPACES_V2.lx },
  text: { flex: 1 },
});
