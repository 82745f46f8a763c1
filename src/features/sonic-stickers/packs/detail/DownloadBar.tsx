import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { getErrorStatus } from '#/core/api/apiErrors';
import { toast } from '#/core/toast';
import { useDownloadSonicStickerPack, useUndownloadSonicStickerPack } from '#/features/sonic-stickers/packQueries';
import { useLeavePage } from '#/features/sonic-stickers/packs/kit/PacksPage';
import { estHorsMarche, figureOf } from '#/features/sonic-stickers/packs/packRules';
import type { SonicStickerPack } from '#/features/sonic-stickers/sonicSticker';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';
import { showAlert } from '#/ui/dialogs/showAlert';
import { ActionCollee } from '#/ui/sheets/ActionCollee';

/** Downloads the pack, or removes it from the member's downloads. */
export function DownloadBar({ pack }: { pack: SonicStickerPack }) {
  const { t } = useTranslation();
  const leave = useLeavePage();
  const download = useDownloadSonicStickerPack();
  const removal = useUndownloadSonicStickerPack();
  const [isAsking, setAsking] = useState(false);

  const failing = (key: 'sonic.packs.downloadError' | 'sonic.packs.removeError') => (failure: unknown) => {
    if (getErrorStatus(failure) !== 404) return toast.error(t(key));
    showAlert(t('sonic.packs.goneTitle'), t('sonic.packs.goneMessage'));
    leave();
  };
  // By their promises: the page may have given way to "gone" by the time they answer.
  const add = () =>
    download.mutateAsync(pack.id).then(({ alreadyDownloaded, stickerCount }) => {
      const count = figureOf(stickerCount ?? pack.stickerCount);
      toast.success(
        alreadyDownloaded ? t('sonic.packs.alreadyDownloaded') : t('sonic.packs.downloadSuccess', { count }),
      );
    }, failing('sonic.packs.downloadError'));
  const remove = () => {
    setAsking(false);
    const wasOffMarket = estHorsMarche(pack);
    removal.mutateAsync(pack.id).then(() => {
      toast.success(t('sonic.packs.removeSuccess'));
      if (wasOffMarket) leave();
    }, failing('sonic.packs.removeError'));
  };

  const button = { desactive: download.isPending || removal.isPending, part: 1, taille: 'feuille' } as const;
  return (
    <ActionCollee>
      {pack.isDownloaded ? (
        <BoutonV2
          {...button}
          chargement={removal.isPending}
          libelle={t('sonic.packs.removePack')}
          onPress={() => setAsking(true)}
          testID="pack-detail-retirer"
        />
      ) : (
        <BoutonV2
          {...button}
          chargement={download.isPending}
          libelle={t('sonic.packs.download')}
          onPress={add}
          testID="pack-detail-telecharger"
          variante="principal"
        />
      )}
      <DialogueV2
        annuler={t('common.cancel')}
        confirmer={t('sonic.packs.removeConfirm')}
        onAnnuler={() => setAsking(false)}
        onConfirmer={remove}
        phrase={t('sonic.packs.removeMessage', { name: pack.name })}
        titre={t('sonic.packs.removeTitle')}
        visible={isAsking}
      />
    </ActionCollee>
  );
}
