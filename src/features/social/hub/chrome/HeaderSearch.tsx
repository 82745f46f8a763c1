import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TextInput, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { styleTexteV2 } from '#/design/tokens/textRoles';
import { RECHERCHE } from '#/features/events/pickers/pickerStyles';
import { useSteadyCaret } from '#/ui/controls/useSteadyCaret';
import { Icon } from '#/ui/icon/Icon';
import { usePlafondSaisie } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

interface Props {
  label: string;
  query: string;
  onChange: (query: string) => void;
  onClose: () => void;
}

/** Opens over the row of tabs. */
export function HeaderSearch({ label, query, onChange, onClose }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const plafond = usePlafondSaisie();
  useSteadyCaret();
  const ouvertureRecherche = useSharedValue(0);
  useEffect(() => {
    ouvertureRecherche.set(withTiming(1, { duration: motion.duration.fast, easing: motion.easing.standard }));
  }, [ouvertureRecherche]);
  const opening = useAnimatedStyle(() => ({
    opacity: ouvertureRecherche.get(),
    transform: [{ scaleX: 0.15 + 0.85 * ouvertureRecherche.get() }],
  }));
  const { lineHeight: _singleLine, ...face } = styleTexteV2('corps', p.sombre);
  return (
    <View style={[StyleSheet.absoluteFill, styles.ground, { backgroundColor: p.page }]}>
      <Animated.View style={[styles.field, { backgroundColor: p.carte }, opening]}>
        <Icon color={p.texteTertiaire} name="search" size={RECHERCHE.icone} />
        <TextInput
          accessibilityLabel={label}
          autoCapitalize="none"
          autoCorrect={false}
          autoFocus
          cursorColor={p.vert}
          maxFontSizeMultiplier={plafond}
          maxLength={100}
          onChangeText={onChange}
          placeholder={label}
          placeholderTextColor={p.texteTertiaire}
          returnKeyType="search"
          style={[face, styles.input, { color: p.texte }]}
          testID="social-friend-search"
          value={query}
        />
        <Touchable accessibilityLabel={t('common.close')} accessibilityRole="button" hitSlop={14} onPress={onClose}>
          <Icon color={p.texteTertiaire} name="close-circle" size={20} />
        </Touchable>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { justifyContent: 'center', paddingHorizontal: MESURES_V2.marge, paddingBottom: ESPACES_V2.xs },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: RECHERCHE.gap,
    height: RECHERCHE.hauteur,
    paddingHorizontal: RECHERCHE.paddingH,
    borderRadius: RAYONS_V2.puce,
    transformOrigin: 'right',
  },
  input: { flex: 1, minWidth: 0, alignSelf: 'stretch', padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
});
