import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { formatTaux } from '#/features/betting/placement/betFigures';
import { DEFAULT_COMMISSION_RATE, estimationLocale } from '#/features/betting/rules/stakes';
import { RETRAIT } from '#/features/betting/steps/blocks/retrait';
import { Registre } from '#/ui/controls/Registre';

interface RegistreDuGainProps {
  miseCentimes: number;
  libellePot: string;
  libelleGain: string;
}

/** What a stake wins against an equal one. */
export function RegistreDuGain({ miseCentimes, libellePot, libelleGain }: RegistreDuGainProps) {
  const { t, i18n } = useTranslation();
  const { brut, commission, net } = estimationLocale(miseCentimes);
  const taux = formatTaux(Math.round(DEFAULT_COMMISSION_RATE * 100), i18n.language);
  const lignes = [
    { libelle: libellePot, valeur: formatZuv(brut) },
    { libelle: t('refonteV2.mesParis.commissionDuPot', { taux }), valeur: formatZuv(-commission) },
    { libelle: libelleGain, valeur: formatZuv(net, { signe: true }), total: true, fort: true },
  ];
  return <Registre aLaLigneEnTresGrand lignes={lignes} style={styles.registre} />;
}

const styles = StyleSheet.create({ registre: { marginHorizontal: RETRAIT } });
