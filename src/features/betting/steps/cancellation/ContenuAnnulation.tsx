import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { BetCancelPreview } from '#/features/betting/betsApi';
import { ventilationAnnulation } from '#/features/betting/cancellation/cancelBreakdown';
import { texteDuPariAnnule } from '#/features/betting/cancellation/cancelPlacedBet';
import type { Bet } from '#/features/betting/rules/bet';
import { Phrase } from '#/features/betting/steps/blocks/Phrase';
import { RETRAIT } from '#/features/betting/steps/blocks/retrait';
import { Registre } from '#/ui/controls/Registre';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { lignesAnnulation, phraseAnnulation } from './lignesAnnulation';
import { ProchainPalier } from './ProchainPalier';

interface ContenuAnnulationProps {
  preview: BetCancelPreview;
  adversaire?: string | null | undefined;
}

/** What cancelling gives back, and what it costs. */
export function ContenuAnnulation({ preview, adversaire }: ContenuAnnulationProps) {
  const { t } = useTranslation();
  const ventilation = ventilationAnnulation(preview);
  if (!ventilation) {
    const texte = preview.canCancel
      ? t('refonteV2.parier.annulation.sansChiffres')
      : t('refonteV2.parier.annulation.impossible');
    return <Phrase centree={false} texte={texte} />;
  }
  return (
    <View style={styles.contenu}>
      <Phrase centree={false} texte={phraseAnnulation(ventilation, adversaire, t)} />
      <View style={styles.chiffres}>
        <Registre aLaLigneEnTresGrand lignes={lignesAnnulation(ventilation, t)} />
        <ProchainPalier preview={preview} />
      </View>
    </View>
  );
}

/** An earlier press, or another phone, has done it. */
export function PariAnnule({ bet: { amountRefunded } }: { bet: Bet }) {
  const { t } = useTranslation();
  const texte = amountRefunded === undefined ? t('bets.stepCancelled') : texteDuPariAnnule(amountRefunded);
  return (
    <View accessibilityLiveRegion="polite">
      <Phrase centree={false} texte={texte} />
    </View>
  );
}

/** As high as what comes: the buttons below don't move. */
export const AnnulationEnChemin = () => (
  <View style={[styles.contenu, styles.chiffres]}>
    <SqueletteV2 hauteur={LIGNE} largeur="80%" rayon={RAYON} />
    <SqueletteV2 hauteur={LIGNE} rayon={RAYON} />
    <SqueletteV2 hauteur={LIGNE} rayon={RAYON} />
  </View>
);

const LIGNE = 19;
const RAYON = 6;

const styles = StyleSheet.create({
  contenu: { gap: ESPACES_V2.l },
  chiffres: { gap: ESPACES_V2.m, marginHorizontal: RETRAIT },
});
