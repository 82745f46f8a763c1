import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { motion } from '#/design/motion/motion';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { EnteteGestion } from '#/features/leagues/settings/EnteteGestion';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { VoileEnTete } from '#/ui/pages/VoileEnTete';

interface CompactBarProps {
  isOn: boolean;
  title: string;
  onBack: () => void;
  onEdit: (() => void) | undefined;
}

/** Takes over from the banner once that has scrolled away. */
export function CompactBar({ isOn, title, onBack, onEdit }: CompactBarProps) {
  const { t } = useTranslation();
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const opaciteBarre = useSharedValue(0);
  useEffect(() => {
    opaciteBarre.set(withTiming(isOn ? 1 : 0, { duration: motion.duration.fast }));
  }, [isOn, opaciteBarre]);
  const fade = useAnimatedStyle(() => ({ opacity: opaciteBarre.get() }));
  const edit = onEdit && (
    <View style={styles.edit}>
      <BoutonEntete icone="create-outline" libelle={t('groups.editTitle')} onPress={onEdit} />
    </View>
  );
  return (
    <Animated.View
      style={[styles.bar, { paddingTop: top, backgroundColor: page }, fade, !isOn && styles.off]}
      testID="reglages-barre"
    >
      <VoileEnTete fond={page} style={styles.veil} />
      {isOn ? <EnteteGestion droite={edit} onRetour={onBack} titre={title} /> : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  off: { pointerEvents: 'none' },
  veil: { bottom: -ESPACES_V2.xl },
  edit: { marginRight: -ESPACES_V2.ml },
});
