import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { queryKeys } from '#/core/cache/queryKeys';
import { useDoor } from '#/core/navigation/doors';
import { toast } from '#/core/toast';
import {
  useDeletePack,
  useSubmitPack,
  useUnpublishPack,
  useWithdrawPack,
} from '#/features/sonic-stickers/packMutations';
import type { SonicStickerPack } from '#/features/sonic-stickers/sonicSticker';
import { showAlert } from '#/ui/dialogs/showAlert';

export type Envoi = 'suppression' | 'soumission' | 'retrait' | 'depublication';

export type CreatedPackActions = Record<
  'onModifier' | 'onSoumettre' | 'onRetirer' | 'onDepublier' | 'onSupprimer',
  (packId: string) => void
>;

/** What the cards of the member's own packs do, and what each of them is waiting for. */
export function useCreatedPackActions(packs: readonly SonicStickerPack[]) {
  const { t } = useTranslation();
  const client = useQueryClient();
  const openEditor = useDoor('PackEditor');
  const [sending, setSending] = useState<Record<string, Envoi | undefined>>({});
  const requests = {
    suppression: useDeletePack().mutateAsync,
    soumission: useSubmitPack().mutateAsync,
    retrait: useWithdrawPack().mutateAsync,
    depublication: useUnpublishPack().mutateAsync,
  };

  const send = (envoi: Envoi) => async (packId: string) => {
    setSending((all) => ({ ...all, [packId]: envoi }));
    await requests[envoi](packId).then(
      () => toast.success(t(`sonic.packs.done.${envoi}`)),
      () => {},
    );
    // Until the list is back the card shows its old status. A refusal too may mean that the status has changed.
    await client.refetchQueries({ queryKey: queryKeys.sonicStickers.createdPacks }, { cancelRefetch: false });
    setSending((all) => ({ ...all, [packId]: undefined }));
  };
  const askFirst = (envoi: 'suppression' | 'depublication') => (packId: string) => {
    const name = packs.find(({ id }) => id === packId)?.name ?? '';
    showAlert(t(`sonic.packs.ask.${envoi}.title`), t(`sonic.packs.ask.${envoi}.message`, { name }), [
      { text: t('common.cancel'), style: 'cancel' },
      { text: t(`sonic.packs.ask.${envoi}.confirm`), style: 'destructive', onPress: () => void send(envoi)(packId) },
    ]);
  };

  const actions: CreatedPackActions = {
    onModifier: (packId) => openEditor({ packId }),
    onSoumettre: send('soumission'),
    onRetirer: send('retrait'),
    onDepublier: askFirst('depublication'),
    onSupprimer: askFirst('suppression'),
  };
  return { sending, actions };
}
