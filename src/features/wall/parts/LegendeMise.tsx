import { useTranslation } from 'react-i18next';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { Libelle } from '#/features/betting/steps/blocks/Libelle';
import { TexteV2 } from '#/ui/text/TexteV2';

/** Stands above the ruler. */
export function LegendeMise({ soldeCentimes }: { soldeCentimes: number | null }) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const solde =
    soldeCentimes === null ? null : (
      <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
        {`${t('refonte.pari.soldeLibelle')} ${formatZuv(soldeCentimes)}`}
      </TexteV2>
    );
  return <Libelle droite={solde} texte={t('refonte.pari.taMise')} />;
}
