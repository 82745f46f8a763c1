import { useTranslation } from 'react-i18next';
import { formatEcheance } from '#/core/format/deadlines';
import { useMaintenantEcheance } from '#/ui/kitR/useMaintenantEcheance';
import { PuceImage } from './PuceImage';

/** How long bets stay open. */
export function PuceEcheance({ finIso }: { finIso: string }) {
  const { t } = useTranslation();
  const echeance = formatEcheance(finIso, useMaintenantEcheance(finIso));
  if (!echeance) return null;
  const { court, lecteur, passee, urgente } = echeance;
  return (
    <PuceImage
      icone={urgente ? 'time-outline' : undefined}
      lecteur={lecteur}
      libelle={passee ? court : t('refonteV2.detail.finDesParisDans', { duree: court })}
      urgente={urgente}
    />
  );
}
