import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { motion } from '#/design/motion/motion';
import { Pressable } from '#/ui/touch/Pressable';

interface ZonesDAppuiProps {
  onPrecedent: () => void;
  onSuivant: () => void;
  onTenir: (tenu: boolean) => void;
  /** The viewer is being dragged. */
  glisse: boolean;
}

/** Lies under the content: a tap on the left goes back, one on the right goes on, a long press holds. */
export function ZonesDAppui({ onPrecedent, onSuivant, onTenir, glisse }: ZonesDAppuiProps) {
  const { t } = useTranslation();
  // A browser ends a drag with a press on what lies under the pointer.
  const aGlisse = useRef(false);
  useEffect(() => {
    if (glisse) aGlisse.current = true;
  }, [glisse]);

  const poser = () => {
    aGlisse.current = false;
  };
  const zone = {
    accessibilityRole: 'button',
    countsTaps: true,
    delayLongPress: motion.duration.longPress,
    unstable_pressDelay: 0,
    onLongPress: () => onTenir(true),
    onPressOut: () => onTenir(false),
  } as const;

  return (
    <View style={styles.zones}>
      <Pressable
        {...zone}
        accessibilityLabel={t('status.viewer.previous')}
        onPress={() => aGlisse.current || onPrecedent()}
        onPressIn={poser}
        style={styles.gauche}
        testID="statut-precedent"
      />
      <Pressable
        {...zone}
        accessibilityLabel={t('status.viewer.next')}
        onPress={() => aGlisse.current || onSuivant()}
        onPressIn={poser}
        style={styles.droite}
        testID="statut-suivant"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  zones: { position: 'absolute', inset: 0, flexDirection: 'row' },
  gauche: { width: '35%' },
  droite: { flex: 1 },
});
