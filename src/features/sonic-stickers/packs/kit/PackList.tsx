import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { recordKey } from '#/features/sonic-stickers/packs/packRules';
import type { SonicStickerPack } from '#/features/sonic-stickers/sonicSticker';
import type { LongListProps } from '#/ui/lists/LongList';
import { LongList } from '#/ui/lists/LongList';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { usePullToRefresh } from '#/ui/lists/usePullToRefresh';
import { usePageEnd } from '#/ui/pages/DetailPage';

const Separateur = () => <View style={styles.gap} />;

interface PackListProps<Shared> extends Omit<LongListProps<SonicStickerPack, Shared>, 'keyOf'> {
  reload: () => Promise<unknown>;
}

/** Packs, one under the other, read again by a pull. */
export function PackList<Shared>({ reload, ...list }: PackListProps<Shared>) {
  const pull = usePullToRefresh(reload);
  const end = usePageEnd();
  return (
    <LongList
      {...list}
      contentContainerStyle={{ ...styles.content, ...end }}
      ItemSeparatorComponent={Separateur}
      keyOf={recordKey}
      // A pack that has just been made stands first, and has to be seen.
      maintainVisibleContentPosition={{ disabled: true }}
      refreshControl={<TirerPourActualiser {...pull} />}
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: ESPACES_V2.l, paddingHorizontal: MESURES_V2.marge },
  gap: { height: ESPACES_V2.m },
});
