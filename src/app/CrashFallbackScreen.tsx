import { useEffect, useState } from 'react';
import { Pressable, StatusBar, StyleSheet, Text, useColorScheme, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { CLAIR_V2, SOMBRE_V2 } from '#/design/tokens/colors';
import { TYPO_V2 } from '#/design/tokens/typography';
import { keyValue } from '#/platform/keyValue';
import { langue, TEXTES } from './crashTexts';

const useStoredMode = () => {
  const [mode, setMode] = useState<string | null>(null);
  useEffect(() => {
    let shown = true;
    keyValue.getItem('@zebrolan_theme_mode').then(
      (value) => shown && setMode(value),
      () => {},
    );
    return () => {
      shown = false;
    };
  }, []);
  return mode;
};

const Attention = ({ color }: { color: string }) => (
  <Svg width={28} height={28} viewBox="0 0 28 28" fill="none" stroke={color} strokeWidth={2} strokeLinecap="round">
    <Circle cx={14} cy={14} r={11} />
    <Path d="M14 8.5V15M14 19v.1" />
  </Svg>
);

/** Stands alone: it draws without theme, texts or any other provider, since one of them may be what failed. */
export function CrashFallbackScreen({ resetError }: { resetError: () => void }) {
  const system = useColorScheme();
  const mode = useStoredMode();
  const light = mode === 'light' || (mode !== 'dark' && system === 'light');
  const set = light ? CLAIR_V2 : SOMBRE_V2;
  const texts = TEXTES[langue()];
  return (
    <View style={[styles.page, { backgroundColor: set.page, paddingTop: (StatusBar.currentHeight ?? 44) + 150 }]}>
      <View style={[styles.tile, { backgroundColor: set.carte }]}>
        <Attention color={set.texte} />
      </View>
      <Text accessibilityRole="header" style={[styles.centred, TYPO_V2.titreEtat, { color: set.texte }]}>
        {texts.titre}
      </Text>
      <Text style={[styles.centred, TYPO_V2.corps, { color: set.texteSecondaire }]}>{texts.message}</Text>
      <Pressable
        accessibilityRole="button"
        testID="crash-retour"
        onPress={resetError}
        style={({ pressed }) => [styles.button, { backgroundColor: set.vert }, pressed && styles.pressed]}
      >
        <Text numberOfLines={1} style={[TYPO_V2.bouton, { color: set.surVert }]}>
          {texts.bouton}
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: 12, paddingHorizontal: 24 },
  tile: {
    width: 64,
    height: 64,
    borderRadius: 18,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 8,
  },
  centred: { textAlign: 'center' },
  button: {
    alignSelf: 'stretch',
    height: 54,
    borderRadius: 16,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 12,
  },
  pressed: { opacity: 0.7 },
});
