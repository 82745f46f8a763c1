import { useTranslation } from 'react-i18next';
import { SegmentsV2 } from '#/ui/controls/SegmentsV2';
import { estPeriode, PERIODES, type Periode } from './periods';

interface SelecteurPeriodeProps {
  actif: Periode;
  onChange: (periode: Periode) => void;
}

export function SelecteurPeriode({ actif, onChange }: SelecteurPeriodeProps) {
  const { t } = useTranslation();
  return (
    <SegmentsV2
      accessibilityLabel={t('refonte.detail.periode')}
      actif={actif}
      compact
      onChange={(cle) => estPeriode(cle) && onChange(cle)}
      options={Object.entries(PERIODES).map(([cle, libelle]) => ({ cle, libelle: t(libelle) }))}
      role="choix"
      selonContenu
      serres="moyen"
      testID="event-detail-periode"
    />
  );
}
