import type { RefObject } from 'react';
import { useTranslation } from 'react-i18next';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { type PoigneeDeSheet, Sheet } from '#/ui/sheets/Sheet';
import { CorpsFiltresMur } from './CorpsFiltresMur';
import { EnteteFiltres, PiedFiltres } from './filterParts';
import { estEtatParDefaut, reinitialiser, type WallFilter } from './wallFilter';

const CRANS = ['72%', '92%'];

interface Props {
  sheetRef: RefObject<PoigneeDeSheet | null>;
  filters: WallFilter;
  onChange: (filters: WallFilter) => void;
  /** A close button was pressed: the owner closes it. */
  onClose: () => void;
}

export function WallFilterSheet({ sheetRef, filters, onChange, onClose }: Props) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const effacer = estEtatParDefaut(filters) ? undefined : () => onChange(reinitialiser());
  return (
    <Sheet
      contentHorizontalPadding={MESURES_V2.marge}
      fond={page}
      ref={sheetRef}
      scrollable
      snapPoints={CRANS}
      testID="wall-filter-sheet"
    >
      <EnteteFiltres onFermer={onClose} onToutEffacer={effacer} titre={t('wall.filters')} />
      <CorpsFiltresMur filters={filters} onChange={onChange} />
      <PiedFiltres onFermer={onClose} />
    </Sheet>
  );
}
