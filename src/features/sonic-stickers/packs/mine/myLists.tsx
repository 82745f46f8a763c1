import type { UseQueryResult } from '@tanstack/react-query';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { useDoor } from '#/core/navigation/doors';
import { useIsOnline } from '#/core/network/useIsOnline';
import { useMySonicStickerPacks } from '#/features/sonic-stickers/packQueries';
import { PackList } from '#/features/sonic-stickers/packs/kit/PackList';
import { SqueletteListePackV2 } from '#/features/sonic-stickers/packs/kit/SqueletteListePackV2';
import { isNotOffered, packsIn } from '#/features/sonic-stickers/packs/packRules';
import { SonicStickerPackCard } from '#/features/sonic-stickers/packs/SonicStickerPackCard';
import type { SonicStickerPack } from '#/features/sonic-stickers/sonicSticker';
import type { RowProps } from '#/ui/lists/LongList';
import { EtatV2, type EtatV2Props } from '#/ui/sheets/EtatV2';
import { CartePackCree } from './CartePackCree';
import type { useCreatedPackActions } from './useCreatedPackActions';

interface NothingProps extends Pick<EtatV2Props, 'titre' | 'action'> {
  query: UseQueryResult;
}

/** Why a list shows no pack. `titre` and `action` are for a list that is really empty. */
function Nothing({ query, ...empty }: NothingProps) {
  const { t } = useTranslation();
  if (query.isError) {
    const action = { libelle: t('sonic.packs.retry'), onPress: () => void query.refetch() };
    return <EtatV2 action={action} compact titre={t('common.error')} type="erreur" />;
  }
  if (query.isPending)
    return <EtatV2 compact icone="cloud-offline" titre={t('refonteV2.boutique.packs.horsLigne')} type="erreur" />;
  return <EtatV2 {...empty} compact icone="musical-notes-outline" type="vide" />;
}

export function DownloadedPacks() {
  const { t } = useTranslation();
  const query = useMySonicStickerPacks();
  const isOnline = useIsOnline();
  const openPack = useDoor('SonicStickerPackDetailScreen');
  const openMarket = useDoor('SonicStickerPacksMarket', 'revisit');
  if (query.isPending && isOnline) return <SqueletteListePackV2 forme="rangee" />;
  const action = { libelle: t('sonic.packs.voirMarche'), onPress: () => openMarket() };
  return (
    <PackList
      data={packsIn(query.data)}
      ListEmptyComponent={<Nothing action={action} query={query} titre={t('sonic.packs.emptyMyPacks')} />}
      Row={SonicStickerPackCard}
      reload={query.refetch}
      shared={openPack}
      testID="packs-telecharges"
    />
  );
}

type Cards = ReturnType<typeof useCreatedPackActions>;

const CreatedRow = memo(function CreatedRow({ item, shared }: RowProps<SonicStickerPack, Cards>) {
  return <CartePackCree actions={shared.actions} envoi={shared.sending[item.id]} pack={item} />;
});

const statusOf = ({ status }: SonicStickerPack) => status;

interface CreatedPacksProps {
  query: UseQueryResult;
  packs: SonicStickerPack[];
  cards: Cards;
  onCreate: () => void;
}

export function CreatedPacks({ query, packs, cards, onCreate }: CreatedPacksProps) {
  const { t } = useTranslation();
  const isOnline = useIsOnline();
  if (query.isPending && isOnline) return <SqueletteListePackV2 forme="carte" />;
  const nothing = isNotOffered(query.error) ? (
    <EtatV2 compact icone="lock-closed" titre={t('sonic.packs.authoringUnavailable')} type="vide" />
  ) : (
    <Nothing
      action={{ libelle: t('sonic.packs.createPack'), onPress: onCreate }}
      query={query}
      titre={t('sonic.packs.createdEmpty')}
    />
  );
  return (
    <PackList
      data={packs}
      ListEmptyComponent={nothing}
      Row={CreatedRow}
      reload={query.refetch}
      shared={cards}
      testID="packs-crees"
      typeOf={statusOf}
    />
  );
}
