import { type ReactNode, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSpring } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { Icon } from '#/ui/icon/Icon';
import { EMOJI_FACE } from '#/ui/text/emojiFace';
import { Text } from '#/ui/text/Text';
import { Touchable, type TouchableProps } from '#/ui/touch/Touchable';
import type { PastilleDuMenu, PillDrawing } from './menuTypes';
import { BORD_PASTILLE, CASE_EMOJI, HAUTEUR_PASTILLE, taillePastille } from './placerMenuSouleve';

interface Offer {
  reactions: readonly string[];
  onReact?: ((emoji: string) => void) | undefined;
  /** Opens all emojis. */
  onAutreReaction?: (() => void) | undefined;
  /** The member's own reaction. */
  choisie?: string | null | undefined;
  testID: string;
}

/** The stretch at which the pill is opaque. */
const NAISSANCE = 0.2;
const { emojis } = motion.bulle;
const { echelleDepart } = motion.bulle.menu;

const cellCount = ({ reactions, onAutreReaction }: Offer) => reactions.length + (onAutreReaction ? 1 : 0);

/** The quick reactions for a raised menu; none where nobody takes them. */
export function usePastilleDeReactions(offer: Offer): PastilleDuMenu | null {
  if (!offer.onReact || offer.reactions.length === 0) return null;
  return {
    taille: taillePastille(cellCount(offer)),
    rendre: (drawing) => <PastilleDeReactions {...offer} {...drawing} />,
  };
}

/** Born as a disc beside the item, it stretches into a capsule: two caps and a body, so that no end is ever oval. */
function PastilleDeReactions(props: Offer & PillDrawing) {
  const { reactions, onReact, onAutreReaction, choisie, testID } = props;
  const { ancrage, x, y, etirement, sortie, demarre, reduceMotion, fond, fondAppui, fermer } = props;
  const count = cellCount(props);
  const width = taillePastille(count).largeur;
  const side = ancrage === 'droite' ? 'right' : 'left';
  const travel = (side === 'right' ? -1 : 1) * (width - HAUTEUR_PASTILLE);
  const presence = useAnimatedStyle(() => ({
    opacity: Math.min(1, Math.max(0, etirement.get() / NAISSANCE)) * sortie.get(),
    transform: [{ scale: reduceMotion ? 1 : echelleDepart + (1 - echelleDepart) * sortie.get() }],
  }));
  const stretch = useAnimatedStyle(() => ({ transform: [{ scaleX: etirement.get() }] }));
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: etirement.get() * travel }] }));
  const cap = [styles.shape, styles.cap, { [side]: 0, backgroundColor: fond }];
  const body = { [side]: HAUTEUR_PASTILLE / 2, width: Math.abs(travel), backgroundColor: fond, transformOrigin: side };
  const cellAt = (index: number) => ({
    rank: side === 'right' ? count - 1 - index : index,
    demarre,
    reduceMotion,
    mark: fondAppui,
  });
  return (
    <Animated.View style={[styles.shape, { left: x, top: y, width, transformOrigin: `bottom ${side}` }, presence]}>
      <View style={cap} />
      <Animated.View style={[styles.shape, body, stretch]} />
      <Animated.View style={[cap, slide]} />
      <View style={styles.cells}>
        {reactions.map((emoji, index) => (
          <EmojiDePastille
            {...cellAt(index)}
            chosen={emoji === choisie}
            emoji={emoji}
            key={emoji}
            onPress={() => fermer(() => onReact?.(emoji))}
            testID={`${testID}-reaction-${emoji}`}
          />
        ))}
        {onAutreReaction ? (
          <CasePlus {...cellAt(count - 1)} onPress={() => fermer(onAutreReaction)} testID={`${testID}-reaction-plus`} />
        ) : null}
      </View>
    </Animated.View>
  );
}

function useStylePop(rank: number, demarre: boolean, reduceMotion: boolean) {
  const pop = useSharedValue(0);
  useEffect(() => {
    if (!demarre) return;
    pop.set(reduceMotion ? 1 : withDelay(emojis.delai + rank * emojis.ecart, withSpring(1, motion.spring.snappy)));
  }, [pop, rank, demarre, reduceMotion]);
  return useAnimatedStyle(() => ({ opacity: Math.min(1, Math.max(0, pop.get())), transform: [{ scale: pop.get() }] }));
}

interface CellProps extends TouchableProps, Pick<PillDrawing, 'demarre' | 'reduceMotion'> {
  /** From the side at which the pill is born. */
  rank: number;
  mark: string;
}

function Cell({ rank, demarre, reduceMotion, children, ...touch }: CellProps & { children: ReactNode }) {
  const pop = useStylePop(rank, demarre, reduceMotion);
  return (
    <Touchable {...touch}>
      <Animated.View style={[styles.cell, pop]}>{children}</Animated.View>
    </Touchable>
  );
}

function EmojiDePastille({ emoji, chosen, ...cell }: CellProps & { emoji: string; chosen: boolean }) {
  return (
    <Cell {...cell} accessibilityLabel={emoji} accessibilityState={{ selected: chosen }}>
      {chosen ? <View style={[styles.chosen, { backgroundColor: cell.mark }]} /> : null}
      <Text align="center" scalable={false} style={styles.glyph}>
        {emoji}
      </Text>
    </Cell>
  );
}

function CasePlus(cell: CellProps) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  return (
    <Cell {...cell} accessibilityLabel={t('chat.autreReaction')}>
      <View style={[styles.plus, { backgroundColor: cell.mark }]}>
        <Icon color={texteSecondaire} name="add" size={20} />
      </View>
    </Cell>
  );
}

const MARK = CASE_EMOJI - BORD_PASTILLE;

const styles = StyleSheet.create({
  shape: { position: 'absolute', top: 0, height: HAUTEUR_PASTILLE },
  cap: { width: HAUTEUR_PASTILLE, borderRadius: HAUTEUR_PASTILLE / 2 },
  cells: { flexDirection: 'row', paddingHorizontal: BORD_PASTILLE },
  cell: { width: CASE_EMOJI, height: HAUTEUR_PASTILLE, alignItems: 'center', justifyContent: 'center' },
  chosen: { position: 'absolute', width: MARK, height: MARK, borderRadius: MARK / 2 },
  glyph: { ...EMOJI_FACE, fontSize: 28, lineHeight: 40, includeFontPadding: false },
  plus: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
});
