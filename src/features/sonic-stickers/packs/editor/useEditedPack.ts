import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { getErrorStatus } from '#/core/api/apiErrors';
import { toast } from '#/core/toast';
import { useCreatedPacks, useSonicStickerPack } from '#/features/sonic-stickers/packQueries';
import { useLeavePage } from '#/features/sonic-stickers/packs/kit/PacksPage';
import { composerPackDeLAuteur, packsIn } from '#/features/sonic-stickers/packs/packRules';
import { useMySonicStickers } from '#/features/sonic-stickers/stickerQueries';

/** The pack to edit. One that its own page doesn't serve is looked for among the member's created packs. */
export function useEditedPack(packId: string) {
  const { t } = useTranslation();
  const leave = useLeavePage();
  // Nothing is pushed when a review ends: a rejected pack would stay locked.
  const query = useSonicStickerPack(packId, { refetchOnMount: 'always' });
  // A query without data forgets its error while it is asked again: the editor would be torn down at each change.
  const [isFallback, setFallback] = useState(false);
  const isUnserved = getErrorStatus(query.error) === 404;
  if (isFallback !== isUnserved && (isUnserved || query.isSuccess)) setFallback(isUnserved);

  const created = useCreatedPacks({ enabled: isFallback });
  const own = useMySonicStickers();
  const listed = isFallback ? packsIn(created.data).find(({ id }) => id === packId) : undefined;
  const [wasListed, setListed] = useState(false);
  if (listed && !wasListed) setListed(true);

  const isGone = isFallback && created.isSuccess && created.fetchStatus === 'idle' && !listed;
  const close = useEffectEvent(() => {
    // Told also right after the error of the change that was refused for it.
    toast.outcome({ type: 'error', message: t(wasListed ? 'sonic.packs.supprimeMessage' : 'sonic.packs.goneMessage') });
    leave();
  });
  useEffect(() => {
    if (isGone) close();
  }, [isGone]);

  const hasFallbackFailed = listed ? own.isError && !own.data : created.isError;
  return {
    pack: isFallback ? listed && own.data && composerPackDeLAuteur(listed, own.data) : query.data,
    own,
    isLoading: query.isLoading && !isFallback,
    isSearching: isFallback && !hasFallbackFailed,
    retry: () => {
      if (packId) for (const source of isFallback ? [created, own] : [query]) void source.refetch();
    },
  };
}
