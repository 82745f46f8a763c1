import { type ComponentRef, memo, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, Text, View } from 'react-native';
import { motion } from '#/design/motion/motion';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { RowProps } from '#/ui/lists/LongList';
import { type MesureVue, mesurerVue } from '#/ui/motion/mesurerVue';
import { EMOJI_FACE } from '#/ui/text/emojiFace';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Pressable } from '#/ui/touch/Pressable';
import { COLONNES, type LigneEmoji } from './emojiLines';
import { avecTon, type EntreeEmoji, type SectionId } from './emojiTable';
import { CELL, CELL_GAP } from './tonePlace';

export interface CellHands {
  ton: number;
  pressedColor: string;
  onChoisir: (entry: EntreeEmoji) => void;
  onTons: (entry: EntreeEmoji, cell: MesureVue) => void;
}

const COLUMNS = Array.from({ length: COLONNES }, (_, column) => column);

/** An emoji at the size of the picker. It has a colour only because Android fades a glyph with its text's. */
export const Glyph = ({ children }: { children: string }) => (
  <Text allowFontScaling={false} style={styles.glyph}>
    {children}
  </Text>
);

const CelluleEmoji = memo(function CelluleEmoji({ entree, hands }: { entree: EntreeEmoji; hands: CellHands }) {
  const { ton, pressedColor, onChoisir, onTons } = hands;
  const cell = useRef<ComponentRef<typeof View>>(null);
  const showTones = () => void mesurerVue(cell.current).then((frame) => frame && onTons(entree, frame));
  return (
    <Pressable
      accessibilityLabel={entree.libelle}
      accessibilityRole="button"
      countsTaps
      delayLongPress={motion.duration.longPress}
      onLongPress={entree.tons && showTones}
      onPress={() => onChoisir(entree)}
      ref={cell}
      style={({ pressed }) => [styles.cell, pressed && { backgroundColor: pressedColor }]}
    >
      <Glyph>{avecTon(entree, ton)}</Glyph>
    </Pressable>
  );
});

/** Empty cells keep the columns of a short row. */
const RangeeEmojis = ({ emojis, hands }: { emojis: readonly EntreeEmoji[]; hands: CellHands }) => (
  <View style={styles.row}>
    {COLUMNS.map((column) => {
      const entree = emojis[column];
      return entree ? (
        <CelluleEmoji entree={entree} hands={hands} key={column} />
      ) : (
        <View key={column} style={styles.cell} />
      );
    })}
  </View>
);

function SectionTitle({ section }: { section: SectionId }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2 accessibilityRole="header" couleur={texteTertiaire} style={styles.title} typo="petitGras">
      {t(`emoji.sections.${section}`)}
    </TexteV2>
  );
}

export const EmojiLine = memo(function EmojiLine({ item, shared }: RowProps<LigneEmoji, CellHands>) {
  return item.type === 'titre' ? (
    <SectionTitle section={item.section} />
  ) : (
    <RangeeEmojis emojis={item.emojis} hands={shared} />
  );
});

const OPAQUE = '#808080';

const styles = StyleSheet.create({
  title: { paddingTop: ESPACES_V2.ml, paddingBottom: ESPACES_V2.m, paddingLeft: ESPACES_V2.xs },
  row: { flexDirection: 'row', gap: CELL_GAP },
  cell: { flex: 1, height: CELL, alignItems: 'center', justifyContent: 'center', borderRadius: RAYONS_V2.puce },
  glyph: { ...EMOJI_FACE, fontSize: 23, lineHeight: 30, textAlign: 'center', color: OPAQUE, userSelect: 'none' },
});
