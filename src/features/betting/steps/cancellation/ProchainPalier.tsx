import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatEcheance } from '#/core/format/deadlines';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { BetCancelPreview } from '#/features/betting/betsApi';
import { tauxDuProchainPalier } from '#/features/betting/cancellation/cancelBreakdown';
import { formatTaux } from '#/features/betting/placement/betFigures';
import { Icon } from '#/ui/icon/Icon';
import { useMaintenantEcheance } from '#/ui/kitR/useMaintenantEcheance';
import { TexteV2 } from '#/ui/text/TexteV2';

/** How long the penalty stays what it is. */
export function ProchainPalier({ preview }: { preview: BetCancelPreview }) {
  const { t, i18n } = useTranslation();
  const { urgence, texteSecondaire } = useRefonteV2();
  const maintenant = useMaintenantEcheance(preview.nextTierAt);
  const echeance = formatEcheance(preview.nextTierAt, maintenant);
  if (!echeance || echeance.passee) return null;
  const taux = tauxDuProchainPalier(preview, maintenant);
  const couleur = echeance.urgente ? urgence : texteSecondaire;
  const duree = echeance.court;
  return (
    <View style={styles.palier}>
      <Icon color={couleur} name="time-outline" size={14} />
      <TexteV2 couleur={couleur} style={styles.texte} typo="meta">
        {taux === null
          ? t('refonteV2.parier.annulation.palier', { duree })
          : t('refonteV2.parier.annulation.palierTaux', { duree, taux: formatTaux(taux * 100, i18n.language) })}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  palier: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s },
  texte: { flexShrink: 1 },
});
