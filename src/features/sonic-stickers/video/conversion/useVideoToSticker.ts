import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { useStore } from '#/core/createStore';
import { zuvSonic } from '#/native/sonic';
import { createConversion } from './createConversion';

export const CONVERSION_SUR_TELEPHONE = Boolean(zuvSonic);

export type VideoToStickerConversion = ReturnType<typeof useVideoToSticker>;

export function useVideoToSticker() {
  const client = useQueryClient();
  const [{ state, abandon, submit, reprendre, reset }] = useState(() =>
    createConversion(zuvSonic, () => invalidate(client, queryKeys.sonicStickers.my, queryKeys.sonicStickers.all)),
  );
  useEffect(() => abandon, [abandon]);
  return { ...useStore(state), submit, reprendre, reset, surTelephone: CONVERSION_SUR_TELEPHONE };
}
