import { memo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDebounce } from '#/core/useDebounce';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { ChampRechercheV2 } from '#/ui/controls/ChampRechercheV2';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { NextPageFooter } from '#/ui/lists/NextPageFooter';
import { useNextPage } from '#/ui/lists/useNextPage';
import { PickerNotice } from '#/ui/pickers/PickerNotice';
import { PickerSpinner } from '#/ui/pickers/PickerSpinner';
import { Pressable } from '#/ui/touch/Pressable';
import { type GifItem, gifsOf, useGifs } from './gifs';

type OnSelect = (url: string) => void;

const TYPING_PAUSE_MS = 500;
const idOf = ({ id }: GifItem) => id;

const GifTile = memo(function GifTile({ item, shared: onSelect }: RowProps<GifItem, OnSelect>) {
  const { t } = useTranslation();
  return (
    <Pressable
      accessibilityLabel={item.title?.trim() || t('chat.gifTuile')}
      accessibilityRole="button"
      onPress={() => onSelect(item.url)}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
      testID="gif-tuile"
    >
      <OptimizedImage borderRadius={RAYONS_V2.puce} height={120} uri={item.previewUrl} width="100%" />
    </Pressable>
  );
});

function Gifs({ query, onSelect }: { query: ReturnType<typeof useGifs>; onSelect: OnSelect }) {
  const { t } = useTranslation();
  const gifs = gifsOf(query.data?.pages);
  const next = useNextPage(query);
  if (gifs.length > 0) {
    return (
      <LongList
        contentContainerStyle={styles.grid}
        data={gifs}
        keyOf={idOf}
        ListFooterComponent={<NextPageFooter next={next} waiting={<PickerSpinner size="small" />} />}
        numColumns={2}
        onEndReached={next.onEndReached}
        onEndReachedThreshold={0.5}
        Row={GifTile}
        shared={onSelect}
        testID="gif-grille"
      />
    );
  }
  if (query.isFetching) return <PickerSpinner />;
  if (query.isSuccess)
    return <PickerNotice hint={t('chat.gifEmptyHint')} icon="search" title={t('chat.gifEmptyTitle')} />;
  return (
    <PickerNotice
      action={{ libelle: t('common.retry'), onPress: () => void query.refetch() }}
      hint={t('chat.gifErrorHint')}
      icon="alert-circle"
      title={t('chat.gifErrorTitle')}
    />
  );
}

/** Hidden, it already fetches the trending GIFs, and keeps what was typed. */
export const GifPicker = memo(function GifPicker({ visible, onSelect }: { visible: boolean; onSelect: OnSelect }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const [typed, setTyped] = useState('');
  const settled = useDebounce(typed, TYPING_PAUSE_MS);
  const query = useGifs(visible ? settled : '');
  if (!visible) return null;
  return (
    <View style={[styles.panel, { backgroundColor: p.carte }]} testID="gif-selecteur">
      <View style={styles.search}>
        <ChampRechercheV2
          fond={p.surFeuille}
          indice={t('chat.searchGif')}
          libelleEffacer={t('common.clear')}
          onTexte={setTyped}
          testID="gif-recherche"
          valeur={typed}
        />
      </View>
      <Gifs key={settled} onSelect={onSelect} query={query} />
    </View>
  );
});

const HALF_GAP = ESPACES_V2.xs;

const styles = StyleSheet.create({
  // With the keyboard up, a small phone has less to give.
  panel: { height: 320, flexShrink: 1, borderTopLeftRadius: RAYONS_V2.champ, borderTopRightRadius: RAYONS_V2.champ },
  search: { flexDirection: 'row', padding: ESPACES_V2.ml },
  grid: { paddingHorizontal: ESPACES_V2.ml - HALF_GAP },
  tile: { paddingHorizontal: HALF_GAP, paddingBottom: 2 * HALF_GAP },
  pressed: { opacity: 0.7 },
});
