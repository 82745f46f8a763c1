import type { StaticScreenProps } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { getErrorStatus } from '#/core/api/apiErrors';
import type { Routes } from '#/core/navigation/navigationRef';
import { useSonicStickerPack } from '#/features/sonic-stickers/packQueries';
import { PacksPage } from '#/features/sonic-stickers/packs/kit/PacksPage';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { EchelleEtendue } from '#/ui/text/textScale';
import { DownloadBar } from './DownloadBar';
import { PackGrid } from './PackGrid';

type Params = Routes['SonicStickerPackDetailScreen'];

function Body({ query }: { query: ReturnType<typeof useSonicStickerPack> }) {
  const { t } = useTranslation();
  if (query.isLoading) return <EtatV2 type="chargement" />;
  if (getErrorStatus(query.error) === 404) {
    return <EtatV2 phrase={t('sonic.packs.goneMessage')} titre={t('sonic.packs.goneTitle')} type="vide" />;
  }
  if (!query.data) {
    return (
      <EtatV2
        action={{ libelle: t('sonic.packs.retry'), onPress: () => void (query.isEnabled && query.refetch()) }}
        phrase={t('sonic.packs.loadErrorPhrase')}
        titre={t('sonic.packs.loadErrorTitle')}
        type="erreur"
      />
    );
  }
  return (
    <>
      <PackGrid pack={query.data} />
      <DownloadBar pack={query.data} />
    </>
  );
}

function DetailPack({ packId = '', name }: Partial<Params>) {
  const { t } = useTranslation();
  const query = useSonicStickerPack(packId);
  return (
    <PacksPage testID="pack-detail" title={query.data?.name ?? name ?? t('sonic.packs.sectionTitle')}>
      <Body query={query} />
    </PacksPage>
  );
}

export const SonicStickerPackDetailScreen = ({ route: { params } }: StaticScreenProps<Params | undefined>) => (
  <EchelleEtendue>
    <DetailPack key={params?.packId} {...params} />
  </EchelleEtendue>
);
