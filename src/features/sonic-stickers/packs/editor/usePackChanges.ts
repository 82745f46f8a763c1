import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { queryKeys } from '#/core/cache/queryKeys';
import { toast } from '#/core/toast';
import { useSingleFlight } from '#/core/useSingleFlight';
import { takeWords } from '#/core/write/unsentWords';
import {
  packText,
  useAddStickerToPack,
  useRemoveStickerFromPack,
  useSubmitPack,
  useUpdatePack,
  useUploadPackCover,
} from '#/features/sonic-stickers/packMutations';
import { useLeavePage } from '#/features/sonic-stickers/packs/kit/PacksPage';
import { COVER_MAX_BYTES, isPackEditable } from '#/features/sonic-stickers/packs/packRules';
import { type SonicStickerPack, stickersIn } from '#/features/sonic-stickers/sonicSticker';
import { imagePicker } from '#/platform/imagePicker';
import { createTextSaver, type PackTexts } from './textSaver';

const COVER = { aspect: [3, 2], quality: 0.8 } as const;

/** Nothing else shows what became of the press. */
const tellError = (message: string) => toast.outcome({ type: 'error', message });

/** What was typed before the member left, and has failed since. */
function takeUnsent(packId: string): Partial<PackTexts> {
  const name = takeWords(packText(packId, 'name'));
  const description = takeWords(packText(packId, 'description'));
  return { ...(name && { name }), ...(description && { description }) };
}

/** Every change of a pack is sent at once: there is no button to save. */
export function usePackChanges(pack: SonicStickerPack) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const client = useQueryClient();
  const leave = useLeavePage();
  const update = useUpdatePack();
  const upload = useUploadPackCover();
  const addition = useAddStickerToPack();
  const removal = useRemoveStickerFromPack();
  const submission = useSubmitPack();
  const stored: PackTexts = { name: pack.name, description: pack.description ?? '' };
  // Only what the member has typed is saved: a field filled from an old copy of the pack would undo a later change.
  const [typed, setTyped] = useState(() => (isPackEditable(pack) ? takeUnsent(pack.id) : {}));
  const texts = { ...stored, ...typed };
  const [saveText] = useState(createTextSaver);
  const [moving] = useState(() => new Set<string>());
  const { isRunning: isSubmitting, run } = useSingleFlight();
  const packId = pack.id;
  const isEditable = isPackEditable(pack);

  /** What went wrong has been told. */
  const isTaken = (request: Promise<unknown>) =>
    request.then(
      () => true,
      () => false,
    );

  // It doesn't hold the submit button back, which waits for it instead: the very press may be what ends the typing.
  const save = async (field: keyof PackTexts) =>
    !isEditable ||
    !(field in typed) ||
    saveText(field, texts[field], stored[field], (input) => isTaken(update.mutateAsync({ packId, input })));
  // Neither going back nor the submit button takes the focus out of a field.
  const saveBoth = async () => (await Promise.all([save('name'), save('description')])).every(Boolean);
  const saveOnLeaving = useEffectEvent(() => {
    // What has failed until now stands in the fields, or was taken back there.
    takeUnsent(packId);
    void saveBoth();
  });
  useEffect(() => navigation.addListener('beforeRemove', () => saveOnLeaving()), [navigation]);

  const chooseCover = () => {
    if (!isEditable || upload.isPending) return;
    const failed = () => tellError(t('common.error'));
    if (!imagePicker.isAvailable) return failed();
    imagePicker.pick(COVER).then((photo) => {
      if (!photo) return;
      if ((photo.bytes ?? 0) > COVER_MAX_BYTES) tellError(t('sonic.packs.coverTooLarge'));
      else upload.mutate({ packId, imageUri: photo.uri });
    }, failed);
  };

  const toggle = async (stickerId: string) => {
    if (!isEditable) return tellError(t('sonic.packs.notEditable'));
    if (moving.has(stickerId)) return;
    moving.add(stickerId);
    const isIn = stickersIn(pack.stickers).some(({ id }) => id === stickerId);
    await isTaken((isIn ? removal : addition).mutateAsync({ packId, stickerId }));
    // Until the pack is back the sticker stands at its old place, and a second tap would ask the same again.
    await client.refetchQueries(
      { queryKey: queryKeys.sonicStickers.all, fetchStatus: 'fetching' },
      { cancelRefetch: false },
    );
    moving.delete(stickerId);
  };

  const submit = async () => {
    if (!((await saveBoth()) && (await isTaken(submission.mutateAsync(packId))))) return;
    toast.success(t('sonic.packs.statusPending'));
    leave();
  };

  return {
    texts,
    type: (field: keyof PackTexts, text: string) => setTyped((before) => ({ ...before, [field]: text })),
    save,
    chooseCover,
    toggle,
    submit: () => run(submit),
    isEditable,
    isUploading: upload.isPending,
    isSubmitting,
    isBusy: [upload, addition, removal, submission].some(({ isPending }) => isPending),
  };
}

export type PackChanges = ReturnType<typeof usePackChanges>;
