import type { QueryClient } from '@tanstack/react-query';
import { codeErreurApi } from '#/core/api/apiErrors';
import { invalidate } from '#/core/cache/invalidate';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { toast } from '#/core/toast';
import { DONE } from '#/core/write/failures';
import { findsNewcomer } from '#/core/write/newcomers';
import { type Known, useWrite } from '#/core/write/useWrite';
import { i18n } from '#/i18n/i18n';
import { showAlert } from '#/ui/dialogs/showAlert';
import { asPackList } from './packQueries';
import { cleRefusPack, editorRefusalText, packRefusalText } from './packs/packRefusals';
import { estHorsMarche, figureOf, isPackEditable, packsIn } from './packs/packRules';
import * as api from './packsApi';
import { type SonicStickerPack, SonicStickerPackStatus } from './sonicSticker';
import { asRecord, failedWith, useMakeOnce, useStickerChange } from './stickerCache';

const keys = queryKeys.sonicStickers;
export const isPackGone = (failure: unknown) => failedWith(failure, [404]);

const poserTelecharge = (client: QueryClient, id: string, isDownloaded: boolean, counts = false) =>
  patchQuery<SonicStickerPack>(client, keys.pack(id), (pack) => ({
    ...pack,
    isDownloaded,
    ...(counts && !pack.isDownloaded && { downloadCount: Number(pack.downloadCount ?? 0) + 1 }),
  }));

const invalidatePackQueries = (client: QueryClient) => invalidate(client, keys.packs, keys.library, keys.list({}));

const tellUnlessGone = (text: 'sonic.packs.downloadError' | 'sonic.packs.removeError') => (failure: unknown) => {
  if (!isPackGone(failure)) return i18n.t(text);
  showAlert(i18n.t('sonic.packs.goneTitle'), i18n.t('sonic.packs.goneMessage'));
  return null;
};

export const useDownloadSonicStickerPack = () =>
  useWrite({
    mutationFn: (id: string) => api.downloadSonicStickerPack(id),
    lookUp: async (id) => {
      const { isDownloaded, stickerCount } = await api.getSonicStickerPack(id);
      return isDownloaded ? { answer: { alreadyDownloaded: false, stickerCount: figureOf(stickerCount) } } : null;
    },
    onSuccess: ({ alreadyDownloaded, stickerCount }, id, _before, { client }) => {
      const pack = client.getQueryData<SonicStickerPack>(keys.pack(id));
      const count = figureOf(stickerCount ?? pack?.stickerCount);
      poserTelecharge(client, id, true, !alreadyDownloaded);
      toast.success(
        alreadyDownloaded ? i18n.t('sonic.packs.alreadyDownloaded') : i18n.t('sonic.packs.downloadSuccess', { count }),
      );
    },
    onSettled: (_answer, _failure, _id, _before, { client }) => invalidatePackQueries(client),
    refusal: tellUnlessGone('sonic.packs.downloadError'),
  });

export const useUndownloadSonicStickerPack = () =>
  useWrite({
    mutationFn: (id: string) => api.undownloadSonicStickerPack(id),
    lookUp: (id) =>
      api.getSonicStickerPack(id).then(
        ({ isDownloaded }) => (isDownloaded ? null : DONE),
        // Off the market, a pack shows only to those who have it.
        (failure) => (isPackGone(failure) ? DONE : undefined),
      ),
    onSuccess: (_answer, id, _before, { client }) => {
      poserTelecharge(client, id, false);
      toast.success(i18n.t('sonic.packs.removeSuccess'));
    },
    onSettled: (_answer, _failure, _id, _before, { client }) => invalidatePackQueries(client),
    refusal: tellUnlessGone('sonic.packs.removeError'),
  });

type OfPack<T> = T & { packId: string };

export const useRatePack = () =>
  useWrite({
    mutationFn: ({ packId, rating }: OfPack<{ rating: number }>) => api.ratePack(packId, rating),
    about: ({ packId }) => packId,
    canRepeat: true,
    refusal: packRefusalText,
    onSuccess: ({ ratingAvg, ratingCount, myRating }, { packId }, _before, { client }) => {
      patchQuery<SonicStickerPack>(client, keys.pack(packId), (pack) => ({
        ...pack,
        ratingAvg,
        ratingCount,
        myRating,
      }));
      invalidate(client, keys.packs);
    },
    touches: () => [keys.packs],
  });

// The member's created packs lie under `packs`.
const authored = () => [keys.packs];
const edited = () => [keys.packs, keys.my];

const createdPacks = async () => packsIn(asPackList(await api.getCreatedPacks()));

const madePack = findsNewcomer<SonicStickerPack, api.PackFields>({
  seen: (client) => {
    const page = client.getQueryData(keys.createdPacks);
    return page === undefined ? undefined : packsIn(page);
  },
  read: createdPacks,
  isIt: ({ name }, fields) => name === fields.name,
});

export const useCreatePack = () =>
  useStickerChange({
    ...useMakeOnce(madePack, (fields) => api.createPack(fields).then(asRecord)),
    touches: authored,
    refusal: (failure) => (cleRefusPack(failure) ? packRefusalText(failure) : undefined),
  });

type Step = (id: string) => Promise<unknown>;

/** One step in a pack's life. Repeated it would be refused: whether it was done, the pack itself tells. */
const step = (mutationFn: Step, isDone: (pack: SonicStickerPack | undefined) => boolean) => ({
  mutationFn,
  lookUp: async (id: string): Promise<Known<unknown>> => {
    const packs = await createdPacks();
    return isDone(packs.find((pack) => pack.id === id)) ? DONE : null;
  },
  touches: authored,
  refusal: packRefusalText,
});

export const useWithdrawPack = () =>
  useStickerChange(step(api.withdrawPack, (pack) => pack?.status !== SonicStickerPackStatus.PENDING_REVIEW));

export const useUnpublishPack = () => useStickerChange(step(api.unpublishPack, (pack) => !pack || estHorsMarche(pack)));

/** What a pack is reviewed with goes out before its submission, wherever that is pressed. */
const REVIEWED = { mutationKey: ['reviewedPack'] };

export const useSubmitPack = () =>
  useStickerChange({
    ...REVIEWED,
    ...step(api.submitPack, (pack) => pack !== undefined && !isPackEditable(pack)),
    touches: edited,
    refusal: editorRefusalText,
  });

export const useDeletePack = () =>
  useStickerChange({
    ...step(api.deletePack, (pack) => pack === undefined),
    already: (failure) => (isPackGone(failure) ? DONE : null),
  });

/** What a text of a pack is kept under when it fails. */
export const packText = (packId: string, field: string) => `pack:${packId}:${field}`;

export const useUpdatePack = () =>
  useStickerChange({
    ...REVIEWED,
    canRepeat: true,
    refusal: editorRefusalText,
    about: ({ packId }) => packId,
    mutationFn: ({ packId, input }: OfPack<{ input: Partial<api.PackFields> }>) => api.updatePack(packId, input),
    words: ({ packId, input }) =>
      Object.fromEntries(Object.entries(input).map(([field, text]) => [packText(packId, field), text])),
    touches: edited,
  });

export const useUploadPackCover = () =>
  useStickerChange({
    ...REVIEWED,
    canRepeat: true,
    refusal: editorRefusalText,
    about: ({ packId }) => packId,
    mutationFn: ({ packId, imageUri }: OfPack<{ imageUri: string }>) => api.uploadPackCover(packId, imageUri),
    touches: edited,
  });

type PackSticker = OfPack<{ stickerId: string }>;

const content = {
  canRepeat: true,
  refusal: editorRefusalText,
  touches: ({ packId }: PackSticker) => [keys.pack(packId), keys.createdPacks, keys.my],
};

export const useAddStickerToPack = () =>
  useStickerChange({
    ...content,
    mutationFn: ({ packId, stickerId }: PackSticker) => api.addStickerToPack(packId, stickerId),
  });

export const useRemoveStickerFromPack = () =>
  useStickerChange({
    ...content,
    mutationFn: ({ packId, stickerId }: PackSticker) => api.removeStickerFromPack(packId, stickerId),
    already: (failure) => (codeErreurApi(failure) === 'sticker_not_in_pack' ? DONE : null),
  });
