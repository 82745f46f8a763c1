import { useTranslation } from 'react-i18next';
import { heureCourte } from '#/core/format/dates';
import { DessinIllustre } from '#/features/shop/art/DessinIllustre';
import wall from '#/features/shop/art/objets/wall';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { PageEtatCouche } from '#/ui/pages/PageEtatCouche';

interface Props {
  /** Milliseconds since the epoch; null when no end was announced. */
  finPrevue: number | null;
  verifieeA: number;
  verification: boolean;
  onReessayer: () => void;
}

export function EcranMaintenance({ finPrevue, verifieeA, verification, onReessayer }: Props) {
  const { t } = useTranslation();
  const phrase =
    finPrevue === null
      ? t('states.maintenanceMessage')
      : t('refonteV2.couches.maintenanceJusqua', { heure: heureCourte(finPrevue) });
  return (
    <PageEtatCouche
      actions={
        <BoutonV2
          chargement={verification}
          libelle={t('common.retry')}
          onPress={onReessayer}
          pleineLargeur
          taille="feuille"
          testID="etat-maintenance-reessayer"
        />
      }
      mention={t('refonteV2.couches.maintenanceVerification', { heure: heureCourte(verifieeA) })}
      phrase={phrase}
      testID="etat-maintenance"
      titre={t('states.maintenanceTitle')}
      visuel={<DessinIllustre dessin={wall} taille={84} />}
    />
  );
}
