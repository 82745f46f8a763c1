import type { UseQueryResult } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { PanneSection } from './PanneSection';

type Read = Pick<UseQueryResult, 'data' | 'isError' | 'isPaused' | 'isFetching'> & { refetch: () => unknown };

/** There is nothing to show and nothing on its way: offline, a request rests without failing. */
export const isUnread = ({ data, isError, isPaused }: Read) => data === undefined && (isError || isPaused);

export function SectionFailure({ titre, query }: { titre: string; query: Read }) {
  const { t } = useTranslation();
  return (
    <PanneSection
      enCours={query.isFetching}
      onReessayer={() => query.refetch()}
      texte={t(query.isPaused ? 'refonteV2.ligue.horsLigneTexte' : 'refonteV2.ligue.panneTexte')}
      titre={titre}
    />
  );
}
