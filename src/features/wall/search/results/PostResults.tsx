import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { dedupServerItems, itemKey } from '#/features/feed/cache/unifiedItems';
import type { EventItem, PostItem, ServedItem } from '#/features/feed/feedItem';
import { useUnifiedFeed } from '#/features/feed/queries/feedQueries';
import { useSearchUsers } from '#/features/social/friends/friendQueries';
import { RangeeCompte, RangeeVoirComptes } from '#/features/wall/search/rows/accountRows';
import { RangeeEvenementResultat, RangeePublication } from '#/features/wall/search/rows/feedRows';
import { LibelleSection } from '#/features/wall/search/rows/sectionHeads';
import { useColonne } from '#/features/wall/search/useColonne';
import { type Portes, usePortes } from '#/features/wall/search/usePortes';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { NextPageFooter } from '#/ui/lists/NextPageFooter';
import { useNextPage } from '#/ui/lists/useNextPage';
import { estEnPanne, SansResultat } from './SansResultat';

const COMPTES_EN_TETE = 3;

type Resultat = PostItem | EventItem;
type Shared = { portes: Portes; terme: string; premier: Resultat | undefined };

const estUnResultat = (item: ServedItem): item is Resultat =>
  item.type === 'event' || (item.type === 'post' && Boolean(item.data.author));

const typeOf = ({ type }: Resultat) => type;

const Row = memo(function Row({ item, shared: { portes, terme, premier } }: RowProps<Resultat, Shared>) {
  const suit = item !== premier;
  return item.type === 'post' ? (
    <RangeePublication onOuvrir={portes.publication} post={item.data} suit={suit} terme={terme} />
  ) : (
    <RangeeEvenementResultat evenement={item.data} onOuvrir={portes.evenement} suit={suit} terme={terme} />
  );
});

export function PostResults({ terme, onVoirComptes }: { terme: string; onVoirComptes: () => void }) {
  const { t } = useTranslation();
  const colonne = useColonne();
  const portes = usePortes();
  const fil = useUnifiedFeed({ search: terme });
  const { data: comptes = [] } = useSearchUsers(terme);
  const next = useNextPage(fil, terme);
  const enCours = fil.isPending || fil.isPlaceholderData;
  const resultats = enCours ? [] : dedupServerItems(fil.data?.pages).filter(estUnResultat);
  const tete = (
    <>
      <LibelleSection libelle={t('wallSearch.onglet.comptes')} />
      {comptes.slice(0, COMPTES_EN_TETE).map((compte, place) => (
        <RangeeCompte compte={compte} key={compte.id} onPress={() => portes.compte(compte)} suit={place > 0} />
      ))}
      {comptes.length > COMPTES_EN_TETE ? <RangeeVoirComptes onPress={onVoirComptes} /> : null}
      <LibelleSection libelle={t('wallSearch.onglet.posts')} />
    </>
  );
  return (
    <LongList
      {...colonne}
      data={resultats}
      keyOf={itemKey}
      ListEmptyComponent={
        <SansResultat
          enCours={enCours}
          enPanne={estEnPanne(fil)}
          onglet="posts"
          onReessayer={() => void fil.refetch()}
          terme={terme}
        />
      }
      ListFooterComponent={resultats.length > 0 ? <NextPageFooter next={next} /> : null}
      ListHeaderComponent={comptes.length > 0 ? tete : null}
      onEndReached={next.onEndReached}
      onEndReachedThreshold={0.5}
      Row={Row}
      shared={{ portes, terme, premier: resultats[0] }}
      testID="wall-search-publications"
      typeOf={typeOf}
    />
  );
}
