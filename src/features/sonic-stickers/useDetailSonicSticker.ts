import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useWaitingWish } from '#/ui/navigation/useWish';
import { prechargerSonicSticker, useSonicSticker } from './stickerQueries';

interface Request<M> {
  id: string;
  message: M | undefined;
  at: number;
  open: boolean;
}

/** Opens a sticker's sheet by its id: once the sticker is at hand, and not at all when it can't be loaded. */
export function useDetailSonicSticker<M = unknown>() {
  const client = useQueryClient();
  const [request, setRequest] = useState<Request<M> | null>(null);
  const { data: sticker = null, isError, isFetching, errorUpdatedAt } = useSonicSticker(request?.id);
  if (request?.open && !sticker && isError && !isFetching && errorUpdatedAt >= request.at) {
    setRequest({ ...request, open: false });
  }
  const fermer = () => setRequest((last) => last && { ...last, open: false });
  useWaitingWish(request?.open === true && !sticker, fermer);
  return {
    ouvrir: (id: string, message?: M) => {
      // Asked for a second time, a sticker that failed would never be tried again.
      prechargerSonicSticker(client, id);
      setRequest({ id, message, at: Date.now(), open: true });
    },
    fermer,
    precharger: (id: string) => prechargerSonicSticker(client, id),
    visible: request?.open === true && sticker !== null,
    sticker,
    message: request?.message,
  };
}
