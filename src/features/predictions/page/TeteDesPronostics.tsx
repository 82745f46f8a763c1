import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TYPO_V2 } from '#/design/tokens/textRoles';
import { usePredictionStats } from '#/features/predictions/predictionQueries';
import type { Prediction } from '#/features/predictions/records';
import { useMyTier } from '#/features/predictions/tierQueries';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { RangeePucesV2 } from '#/ui/controls/RangeePucesV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { DerniersPronostics } from './DerniersPronostics';
import { COMPOSANTS_PRONOSTICS, EnTeteSection } from './EnTeteSection';
import { FacteursDuScore } from './FacteursDuScore';
import { bilanDeLaFrise, friseDesDerniers, joursActifs } from './historyRules';
import { MonPalier } from './MonPalier';
import { SectionAPronostiquer } from './SectionAPronostiquer';
import { facteursDuScore } from './scoreFactors';
import { FILTRES_HISTORIQUE, type Historique } from './useHistorique';

interface Props {
  historique: Historique;
  visible: boolean;
  onDouVient: () => void;
}

/** Everything above the rows of the history. */
export function TeteDesPronostics({ historique, visible, onDouVient }: Props) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const maintenant = useMaintenantMinute(visible);
  const progres = useMyTier().data;
  const stats = usePredictionStats({ enabled: visible }).data;
  const { tous, enAttente, ilEnReste, resolus, comptes, choisirFiltre } = historique;
  const activite = ilEnReste === null ? null : joursActifs(tous, maintenant, ilEnReste);

  return (
    <View style={styles.tete}>
      <View style={styles.marges}>
        <MonPalier onDouVient={onDouVient} />
        <SectionDesDerniers pronostics={tous} />
        <SectionAPronostiquer dejaFaits={[...tous, ...enAttente]} maintenant={maintenant} visible={visible} />
        <EnTeteSection titre={t('refonte.pronostics.facteurs')} />
        <FacteursDuScore facteurs={facteursDuScore({ progres, stats, resolus, activite }, t)} />
        <TexteV2 couleur={texteTertiaire} style={styles.note} typo="meta">
          {t('refonte.pronostics.note')}
        </TexteV2>
        <EnTeteSection titre={t('refonte.pronostics.historique')} />
      </View>
      <RangeePucesV2>
        {FILTRES_HISTORIQUE.map(({ filtre, mot }) => (
          <PuceV2
            choisie={filtre === historique.filtre}
            compte={comptes[filtre] ?? undefined}
            key={filtre}
            libelle={t(`refonte.pronostics.filtre.${mot}`)}
            onPress={() => choisirFiltre(filtre)}
            testID={`pronostics-filtre-${mot}`}
          />
        ))}
      </RangeePucesV2>
    </View>
  );
}

const nombre = (count: number) => ({ count, n: formatNombre(count) });

function SectionDesDerniers({ pronostics }: { pronostics: readonly Prediction[] }) {
  const { t } = useTranslation();
  const derniers = friseDesDerniers(pronostics, COMPOSANTS_PRONOSTICS.derniers);
  if (derniers.length === 0) return null;
  const { justes, faux, enAttente } = bilanDeLaFrise(derniers);
  const bilan = t('refonte.pronostics.bilan', {
    justes: t('refonte.pronostics.nJustes', nombre(justes)),
    faux: t('refonte.pronostics.nFaux', nombre(faux)),
    attente: t('refonte.pronostics.nEnAttente', nombre(enAttente)),
  });
  return (
    <>
      <EnTeteSection
        droite={bilan}
        haut={MESURES_V2.sectionsDenses}
        testID="pronostics-bilan"
        titre={t('refonte.pronostics.derniers')}
      />
      <DerniersPronostics derniers={derniers} />
    </>
  );
}

const styles = StyleSheet.create({
  tete: { paddingTop: ESPACES_V2.xs, paddingBottom: ESPACES_V2.m },
  marges: { paddingHorizontal: MESURES_V2.marge },
  note: { marginTop: ESPACES_V2.lx, lineHeight: Math.round(1.5 * TYPO_V2.meta.fontSize) },
});
