import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDoor } from '#/core/navigation/doors';
import { usePronosticSheet } from '#/features/feed/publish/publishingSheets';
import { CreerKlashDepuisLeFil } from '#/features/wall/post/CreerKlashDepuisLeFil';
import { useWallFlags } from '#/features/wall/wallFlags';
import type { FeedActionOption } from '#/ui/sheets/FeedActionSheet';

/** What the header's "new" button offers on the feed, with the sheets that it opens. */
export function useFeedActions(openFilters: () => void, isInFront: boolean) {
  const { t } = useTranslation();
  const { canRead, canCreate } = useWallFlags();
  const searchWall = useDoor('WallSearchScreen');
  const openSaved = useDoor('SavedPosts');
  const pronostic = usePronosticSheet(isInFront);
  const [klash, setKlash] = useState({ visible: false, ouverture: 0 });
  const postKlash = () => setKlash(({ ouverture }) => ({ visible: true, ouverture: ouverture + 1 }));

  const offered: (FeedActionOption | false | undefined)[] = [
    { key: 'pronostic', label: t('feed.composeur.ouvrir'), icone: 'create', onPress: pronostic.open },
    canCreate && { key: 'klash', label: t('wall.createCta'), icone: 'flash', onPress: postKlash },
    canRead && { key: 'mur', label: t('feed.actions.searchWall'), icone: 'search', onPress: () => searchWall() },
    { key: 'filtres', label: t('wall.filters'), icone: 'options', onPress: openFilters },
    { key: 'enregistres', label: t('feed.savedTitle'), icone: 'bookmark', onPress: () => openSaved() },
  ];
  const sheets = (
    <>
      {pronostic.sheet}
      {klash.ouverture > 0 && (
        <CreerKlashDepuisLeFil {...klash} onClose={() => setKlash((shown) => ({ ...shown, visible: false }))} />
      )}
    </>
  );
  return { actions: offered.filter((action): action is FeedActionOption => Boolean(action)), sheets };
}
