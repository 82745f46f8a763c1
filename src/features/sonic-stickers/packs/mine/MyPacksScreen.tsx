import { CommonActions, type StaticScreenProps, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import type { Routes } from '#/core/navigation/navigationRef';
import { MESURES_V2 } from '#/design/tokens/layout';
import { useCreatedPacks } from '#/features/sonic-stickers/packQueries';
import { PacksPage } from '#/features/sonic-stickers/packs/kit/PacksPage';
import { isAtPackLimit, isNotOffered, packsIn, parCreation } from '#/features/sonic-stickers/packs/packRules';
import { type SonicStickerPack, SonicStickerPackStatus } from '#/features/sonic-stickers/sonicSticker';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { SegmentsV2 } from '#/ui/controls/SegmentsV2';
import { EchelleEtendue, useTexteTresGrand } from '#/ui/text/textScale';
import { CreatedPacks, DownloadedPacks } from './myLists';
import { PackCreation } from './PackCreation';
import { useCreatedPackActions } from './useCreatedPackActions';

const SEGMENTS = ['downloaded', 'created'] as const;

/** Nothing is pushed when a review ends: a pack that waits for one is read again whenever the page shows. */
function useReviewNews(packs: readonly SonicStickerPack[], reload: () => unknown) {
  const isFocused = useIsFocused();
  const look = useEffectEvent(() => {
    if (packs.some(({ status }) => status === SonicStickerPackStatus.PENDING_REVIEW)) reload();
  });
  useEffect(() => {
    if (isFocused) look();
  }, [isFocused]);
}

function MesPacks({ asksToCreate }: { asksToCreate: boolean }) {
  const { t } = useTranslation();
  const tresGrand = useTexteTresGrand();
  const navigation = useNavigation();
  const openEditor = useDoor('PackEditor');
  const created = useCreatedPacks();
  const packs = packsIn(created.data).sort(parCreation);
  const cards = useCreatedPackActions(packs);
  const [segment, setSegment] = useState('downloaded');
  const [isCreating, setCreating] = useState(false);
  useReviewNews(packs, () => created.refetch({ cancelRefetch: false }));

  const close = () => {
    setCreating(false);
    if (asksToCreate) navigation.dispatch(CommonActions.setParams({ create: undefined }));
  };
  const edit = (packId: string) => {
    close();
    setSegment('created');
    // The answer may come when the member is elsewhere.
    if (navigation.isFocused()) openEditor({ packId });
  };
  const create = () => setCreating(true);
  return (
    <PacksPage
      action={
        isNotOffered(created.error) ? null : (
          <BoutonV2
            icone="add"
            libelle={t('sonic.packs.createPack')}
            onPress={create}
            taille="petit"
            testID="mes-packs-creer"
          />
        )
      }
      testID="mes-packs"
      title={t('sonic.packs.myPacks')}
    >
      <SegmentsV2
        actif={segment}
        onChange={setSegment}
        options={SEGMENTS.map((cle) => ({ cle, libelle: t(`sonic.packs.segment.${cle}`) }))}
        selonContenu={tresGrand}
        serres={tresGrand && 'moyen'}
        style={styles.segments}
        testID="mes-packs-segment"
      />
      {segment === 'created' ? (
        <CreatedPacks cards={cards} onCreate={create} packs={packs} query={created} />
      ) : (
        <DownloadedPacks />
      )}
      <PackCreation
        isAtLimit={isAtPackLimit(packs)}
        onClose={close}
        onCreated={edit}
        visible={isCreating || asksToCreate}
      />
    </PacksPage>
  );
}

export const MyPacksScreen = ({ route }: StaticScreenProps<Routes['MyPacks']>) => (
  <EchelleEtendue>
    <MesPacks asksToCreate={route.params?.create === true} />
  </EchelleEtendue>
);

const styles = StyleSheet.create({ segments: { marginHorizontal: MESURES_V2.marge } });
