import { useIsFocused } from '@react-navigation/native';
import { memo, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { recordKey } from '#/features/sonic-stickers/packs/packRules';
import { type SonicSticker, type SonicStickerPack, stickersIn } from '#/features/sonic-stickers/sonicSticker';
import { LongList, type RowProps } from '#/ui/lists/LongList';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { PackHead } from './PackHead';
import { TuileSticker } from './TuileSticker';

interface Tiles {
  activeId: string | null;
  plays: number;
  width: number;
  onPlay: (stickerId: string) => void;
  onStop: (stickerId: string) => void;
}

const Row = memo(function Row({ item, shared }: RowProps<SonicSticker, Tiles>) {
  const { activeId, plays, width, onPlay, onStop } = shared;
  const { id } = item;
  const isActive = id === activeId;
  // Scrolled back into view, it would play by itself.
  useEffect(() => (isActive ? () => onStop(id) : undefined), [isActive, id, onStop]);
  return (
    <TuileSticker actif={isActive} largeur={width} lecture={isActive ? plays : 0} onPress={onPlay} sticker={item} />
  );
});

const { lx, ml, xxl } = ESPACES_V2;

/** A pack's stickers, of which one plays at a time. */
export function PackGrid({ pack }: { pack: SonicStickerPack }) {
  const columns = useTexteTresGrand() ? 2 : 3;
  const width = (useWindowDimensions().width - 2 * lx - (columns - 1) * ml) / columns;
  const [{ activeId, plays }, setPlaying] = useState({ activeId: null as string | null, plays: 0 });
  const isFocused = useIsFocused();
  if (!isFocused && activeId) setPlaying({ activeId: null, plays });
  const onPlay = (stickerId: string) => setPlaying((before) => ({ activeId: stickerId, plays: before.plays + 1 }));
  const onStop = (stickerId: string) =>
    setPlaying((before) => (before.activeId === stickerId ? { ...before, activeId: null } : before));
  return (
    <LongList
      contentContainerStyle={styles.grid}
      data={stickersIn(pack.stickers)}
      key={columns}
      keyOf={recordKey}
      ListHeaderComponent={<PackHead pack={pack} />}
      numColumns={columns}
      Row={Row}
      shared={{ activeId, plays, width, onPlay, onStop }}
    />
  );
}

const styles = StyleSheet.create({ grid: { paddingHorizontal: lx - ml / 2, paddingBottom: xxl } });
