import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { type DerivedValue, useAnimatedStyle } from 'react-native-reanimated';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { RingBadge, RingDrawing, type RingDrawingProps } from './RingDrawing';
import { TAILLE_TRAY, tailleDuBadge } from './ringLook';

export interface StatusRingProps extends RingDrawingProps {
  /** Empty for none. */
  label: string;
  largeurLibelle?: number;
  opaciteLabel?: DerivedValue<number>;
  libelleAccessible?: string;
  onPress?: (() => void) | undefined;
  onLongPress?: (() => void) | undefined;
  /** What a screen reader calls the long press. */
  actionLongue?: string;
  showPlus?: boolean;
  onPressPlus?: () => void;
  echellePlus?: DerivedValue<number>;
  /** Out of reach of the finger and of the keyboard. */
  inerte?: boolean;
}

const APPUI_LONG_MS = 350;
const CIBLE = 44;

/** A member by their statuses: their photo or latest status, in a dial with one arc a status. */
export const StatusRing = memo(function StatusRing({
  label,
  largeurLibelle,
  opaciteLabel,
  libelleAccessible,
  onPress,
  onLongPress,
  actionLongue,
  showPlus = false,
  onPressPlus,
  echellePlus,
  inerte = false,
  ...dessin
}: StatusRingProps) {
  const { t } = useTranslation();
  const { taille = TAILLE_TRAY, author } = dessin;
  const width = label ? taille + ESPACES_V2.m : taille;
  const badge = tailleDuBadge(taille);
  const fondu = useAnimatedStyle(() => ({ opacity: opaciteLabel?.get() ?? 1 }));
  const echelle = useAnimatedStyle(() => ({ transform: [{ scale: echellePlus?.get() ?? 1 }] }));
  return (
    <View style={{ width }}>
      <Touchable
        accessibilityActions={onLongPress && actionLongue ? [{ name: 'longpress', label: actionLongue }] : undefined}
        accessibilityLabel={libelleAccessible ?? (label || author.username)}
        activeOpacity={0.8}
        delayLongPress={APPUI_LONG_MS}
        disabled={inerte}
        noScale
        onAccessibilityAction={({ nativeEvent }) => nativeEvent.actionName === 'longpress' && onLongPress?.()}
        onLongPress={onLongPress}
        onPress={onPress}
        style={styles.colonne}
      >
        <RingDrawing {...dessin} />
        {label ? (
          <Animated.View style={[{ maxWidth: largeurLibelle ?? width }, fondu]}>
            <TexteV2 align="center" numberOfLines={1} typo="petit">
              {label}
            </TexteV2>
          </Animated.View>
        ) : null}
      </Touchable>
      {showPlus ? (
        <Animated.View style={[styles.plus, { top: taille - badge, right: (width - taille) / 2 }, echelle]}>
          <Touchable
            accessibilityLabel={t('refonteV2.statuts.ajouter')}
            disabled={inerte}
            hitSlop={Math.max(6, Math.ceil((CIBLE - badge) / 2))}
            onPress={onPressPlus}
            testID="anneau-plus"
          >
            <RingBadge glyphe={0.6} icone="add" taille={taille} />
          </Touchable>
        </Animated.View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  colonne: { alignItems: 'center', gap: ESPACES_V2.s },
  plus: { position: 'absolute' },
});
