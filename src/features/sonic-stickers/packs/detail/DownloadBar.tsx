import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  isPackGone,
  useDownloadSonicStickerPack,
  useUndownloadSonicStickerPack,
} from '#/features/sonic-stickers/packMutations';
import { useLeavePage } from '#/features/sonic-stickers/packs/kit/PacksPage';
import { estHorsMarche } from '#/features/sonic-stickers/packs/packRules';
import type { SonicStickerPack } from '#/features/sonic-stickers/sonicSticker';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { DialogueV2 } from '#/ui/dialogs/DialogueV2';
import { ActionCollee } from '#/ui/sheets/ActionCollee';

/** Downloads the pack, or removes it from the member's downloads. */
export function DownloadBar({ pack }: { pack: SonicStickerPack }) {
  const { t } = useTranslation();
  const leave = useLeavePage();
  const download = useDownloadSonicStickerPack();
  const removal = useUndownloadSonicStickerPack();
  const [isAsking, setAsking] = useState(false);

  // By their promises: the page may have given way to "gone" by the time they answer.
  const leaveIfGone = (failure: unknown) => {
    if (isPackGone(failure)) leave();
  };
  const remove = () => {
    setAsking(false);
    const wasOffMarket = estHorsMarche(pack);
    removal.mutateAsync(pack.id).then(() => wasOffMarket && leave(), leaveIfGone);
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
          onPress={() => download.mutateAsync(pack.id).catch(leaveIfGone)}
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
