import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { useStore } from '#/core/createStore';
import { madeSticker, useMySonicStickers } from '#/features/sonic-stickers/stickerQueries';
import { zuvSonic } from '#/native/sonic';
import { createConversion } from './createConversion';
import { resultOf } from './watchConversion';

export const CONVERSION_SUR_TELEPHONE = Boolean(zuvSonic);

export type VideoToStickerConversion = ReturnType<typeof useVideoToSticker>;

export function useVideoToSticker() {
  const client = useQueryClient();
  const [{ state, abandon, submit, reprendre, reset }] = useState(() =>
    createConversion(zuvSonic, () => invalidate(client, queryKeys.sonicStickers.my, queryKeys.sonicStickers.all), {
      note: (request) => madeSticker.onMutate(request, { client }),
      find: async (request) => {
        const sticker = (await madeSticker.lookUp(request))?.answer;
        return resultOf(sticker?.id, sticker?.visualUrl, sticker?.name);
      },
    }),
  );
  useEffect(() => abandon, [abandon]);
  // Known before the upload, they tell an older one of that name from the one that it has made.
  useMySonicStickers();
  return { ...useStore(state), submit, reprendre, reset, surTelephone: CONVERSION_SUR_TELEPHONE };
}
