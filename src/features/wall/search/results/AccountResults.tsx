import { memo } from 'react';
import { useSearchUsers } from '#/features/social/friends/friendQueries';
import type { UserSearchResult } from '#/features/social/friends/userSearchResult';
import { RangeeCompte } from '#/features/wall/search/rows/accountRows';
import { useColonne } from '#/features/wall/search/useColonne';
import { type Portes, usePortes } from '#/features/wall/search/usePortes';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { estEnPanne, SansResultat } from './SansResultat';

type Shared = { portes: Portes; premier: string | undefined };

const Row = memo(function Row({ item, shared }: RowProps<UserSearchResult, Shared>) {
  return <RangeeCompte compte={item} onPress={() => shared.portes.compte(item)} suit={item.id !== shared.premier} />;
});

const keyOf = ({ id }: UserSearchResult) => id;

export function AccountResults({ terme }: { terme: string }) {
  const colonne = useColonne();
  const portes = usePortes();
  const recherche = useSearchUsers(terme);
  const comptes = recherche.data ?? [];
  return (
    <LongList
      {...colonne}
      data={comptes}
      keyOf={keyOf}
      ListEmptyComponent={
        <SansResultat
          enCours={recherche.isLoading}
          enPanne={estEnPanne(recherche)}
          onglet="comptes"
          onReessayer={() => void recherche.refetch()}
          terme={terme}
        />
      }
      Row={Row}
      shared={{ portes, premier: comptes[0]?.id }}
      testID="wall-search-comptes"
    />
  );
}
