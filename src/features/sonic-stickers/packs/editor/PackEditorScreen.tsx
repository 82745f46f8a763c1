import type { StaticScreenProps } from '@react-navigation/native';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Routes } from '#/core/navigation/navigationRef';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { PacksPage } from '#/features/sonic-stickers/packs/kit/PacksPage';
import { recordKey } from '#/features/sonic-stickers/packs/packRules';
import { type SonicSticker, type SonicStickerPack, stickersIn } from '#/features/sonic-stickers/sonicSticker';
import type { useMySonicStickers } from '#/features/sonic-stickers/stickerQueries';
import { useStickerCreation } from '#/features/sonic-stickers/useStickerCreation';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { usePageEnd } from '#/ui/pages/DetailPage';
import { ActionCollee } from '#/ui/sheets/ActionCollee';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { KeyboardSafeView } from '#/ui/sheets/KeyboardSafeView';
import { TexteV2 } from '#/ui/text/TexteV2';
import { EditorHead } from './EditorHead';
import { TuileAutreSticker } from './editorStickers';
import { useEditedPack } from './useEditedPack';
import { usePackChanges } from './usePackChanges';

type OwnStickers = ReturnType<typeof useMySonicStickers>;
type Tiles = { editable: boolean; onPress: (stickerId: string) => void };

const Row = memo(function Row({ item, shared }: RowProps<SonicSticker, Tiles>) {
  return <TuileAutreSticker {...shared} sticker={item} />;
});

/** In the place of an empty grid: its failure, or the way to a first sticker. */
function NoOtherSticker({ own, onCreate }: { own: OwnStickers; onCreate: (() => void) | undefined }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  if (own.isPending) return null;
  const action = own.data
    ? onCreate && { libelle: t('sonic.createFirst'), onPress: onCreate }
    : { libelle: t('sonic.packs.retry'), onPress: () => void own.refetch() };
  return (
    <View style={styles.nothing}>
      <TexteV2 couleur={texteTertiaire} typo="meta">
        {t(own.data ? 'sonic.packs.noOtherSticker' : 'sonic.picker.loadError')}
      </TexteV2>
      {action ? <BoutonV2 {...action} taille="petit" /> : null}
    </View>
  );
}

function Editor({ pack, own }: { pack: SonicStickerPack; own: OwnStickers }) {
  const { t } = useTranslation();
  const end = usePageEnd();
  const changes = usePackChanges(pack);
  const creation = useStickerCreation();
  const { isEditable, toggle } = changes;
  const packed = new Set(stickersIn(pack.stickers).map(recordKey));
  const others = own.data?.filter(({ id }) => !packed.has(id));
  return (
    <KeyboardSafeView>
      <LongList
        contentContainerStyle={{ ...styles.grid, ...(!isEditable && end) }}
        data={others}
        keyOf={recordKey}
        ListEmptyComponent={<NoOtherSticker onCreate={isEditable ? creation.open : undefined} own={own} />}
        ListHeaderComponent={<EditorHead changes={changes} otherCount={others?.length} pack={pack} />}
        maintainVisibleContentPosition={{ disabled: true }}
        numColumns={4}
        Row={Row}
        shared={{ editable: isEditable, onPress: toggle }}
      />
      {isEditable ? (
        <ActionCollee>
          <BoutonV2
            chargement={changes.isSubmitting}
            desactive={changes.isBusy}
            libelle={t('sonic.packs.submit')}
            onPress={changes.submit}
            part={1}
            taille="feuille"
            testID="editeur-soumettre"
            variante="principal"
          />
        </ActionCollee>
      ) : null}
      {creation.sheet}
    </KeyboardSafeView>
  );
}

function Body({ pack, own, isLoading, isSearching, retry }: ReturnType<typeof useEditedPack>) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  if (isLoading) return <EtatV2 type="chargement" />;
  if (pack) return <Editor own={own} pack={pack} />;
  if (isSearching)
    return (
      <ActivityIndicator
        accessibilityLabel={t('common.loading')}
        color={texteTertiaire}
        size="small"
        style={styles.spinner}
      />
    );
  return (
    <EtatV2 action={{ libelle: t('sonic.packs.retry'), onPress: retry }} titre={t('common.error')} type="erreur" />
  );
}

function EditorPage({ packId }: { packId: string }) {
  const { t } = useTranslation();
  const edited = useEditedPack(packId);
  return (
    <PacksPage testID="editeur-pack" title={edited.pack?.name ?? t('sonic.packs.editPack')}>
      <Body {...edited} />
    </PacksPage>
  );
}

export function PackEditorScreen({ route }: StaticScreenProps<Routes['PackEditor'] | undefined>) {
  const packId = route.params?.packId ?? '';
  return <EditorPage key={packId} packId={packId} />;
}

const styles = StyleSheet.create({
  grid: { paddingHorizontal: MESURES_V2.marge - ESPACES_V2.xs, paddingBottom: ESPACES_V2.xxl },
  nothing: { alignItems: 'flex-start', gap: ESPACES_V2.ml, paddingHorizontal: ESPACES_V2.m },
  spinner: { flex: 1 },
});
