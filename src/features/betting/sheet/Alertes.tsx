import { useTranslation } from 'react-i18next';
import { potCommunProbable } from '#/features/betting/placement/waiting';
import { motifDuDevis } from '#/features/betting/quote/estimate';
import { Encart } from '#/features/betting/steps/blocks/Encart';
import { echeanceDesParis } from '#/features/events/model/bettingWindow';
import { useEtatDuMarche } from '#/features/events/queries/useEventMarket';
import { useMaintenantEcheance } from '#/ui/kitR/useMaintenantEcheance';
import type { Preparation } from './usePreparation';

interface AlertesProps {
  pari: Preparation;
  /** Opens what explains the common pot. */
  onComprendre: () => void;
}

/** The one thing that the member should know before they go on. */
export function Alertes({ pari, onComprendre }: AlertesProps) {
  const { t } = useTranslation();
  const { event, ouverts, estMulti, issue, ligue, pool, estimation } = pari;
  const bettingClosesAt = echeanceDesParis(event);
  const maintenantMs = useMaintenantEcheance(bettingClosesAt);
  const { data: etat } = useEtatDuMarche(event.id, { enabled: ouverts && !estMulti });

  if (!ouverts) {
    return <Encart icone="lock-closed-outline" testID="pari-ferme" texte={t('refonteV2.parier.fermes')} />;
  }
  // Of a group nobody expects figures yet: the page says why.
  const motif = estMulti ? null : motifDuDevis(estimation, t);
  if (motif) return <Encart testID="pari-motif" texte={motif} />;
  const enLigue = ligue !== null;
  if (!potCommunProbable({ estBinaire: !estMulti, issue, enLigue, pool, bettingClosesAt, maintenantMs, etat })) {
    return null;
  }
  return (
    <Encart
      lien={{ libelle: t('refonteV2.parier.potProbableLien'), onPress: onComprendre }}
      testID="pari-pot-probable"
      texte={t(pool === 'min_odds' ? 'refonteV2.parier.potOuRetourProbable' : 'refonteV2.parier.potProbable')}
    />
  );
}
