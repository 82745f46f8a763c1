import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDoor } from '#/core/navigation/doors';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import type { SceneKey } from '#/features/social/hub/transitionScenes';
import { BoutonEntete } from '#/ui/pages/BoutonEntete';
import { TexteV2 } from '#/ui/text/TexteV2';
import { HeaderSearch } from './HeaderSearch';
import { SceneTabs } from './SceneTabs';

/** Without the status bar and before it is measured. */
export const CHROME_HEIGHT = MESURES_V2.entete + MESURES_V2.cible + 1;

interface Props {
  current: SceneKey;
  chromeTranslateY: SharedValue<number>;
  /** `null` while the search is closed. */
  query: string | null;
  onQuery: (query: string | null) => void;
  onSearch: () => void;
  onChoose: (scene: SceneKey) => void;
  onNew: (() => void) | undefined;
  onHeight: (height: number) => void;
}

/** The title, the buttons and the tabs, floating over the scenes. */
export function SocialChrome({
  current,
  chromeTranslateY,
  query,
  onQuery,
  onSearch,
  onChoose,
  onNew,
  onHeight,
}: Props) {
  const { t } = useTranslation();
  const { page, filet } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const openScanner = useDoor('ScannerQr');
  const styleChrome = useAnimatedStyle(() => ({ transform: [{ translateY: chromeTranslateY.get() }] }));
  const searchLabel = current === 'challenges' ? null : t(`social.search.${current}`);
  const isDiscovering = current === 'decouvrir';

  return (
    <>
      <Animated.View
        onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && onHeight(layout.height)}
        style={[
          styles.floating,
          styles.chrome,
          { paddingTop: top, backgroundColor: page, borderColor: filet },
          styleChrome,
        ]}
      >
        <View style={styles.titleRow}>
          <TexteV2 accessibilityRole="header" numberOfLines={1} style={styles.title} typo="titreEtat">
            {t('tabs.social')}
          </TexteV2>
          {searchLabel && query === null ? (
            <BoutonEntete icone="search" libelle={searchLabel} onPress={onSearch} testID="social-loupe" />
          ) : null}
          {isDiscovering ? (
            <BoutonEntete
              icone="scanner"
              libelle={t('addFriend.scanCode')}
              onPress={() => openScanner()}
              testID="social-scanner"
            />
          ) : null}
          {!isDiscovering && onNew ? (
            <BoutonEntete icone="compose" libelle={t('social.nouveau')} onPress={onNew} testID="social-nouveau" />
          ) : null}
        </View>
        <View>
          <SceneTabs current={current} onChoose={onChoose} />
          {searchLabel && query !== null ? (
            <HeaderSearch label={searchLabel} onChange={onQuery} onClose={() => onQuery(null)} query={query} />
          ) : null}
        </View>
      </Animated.View>
      <View style={[styles.floating, styles.statusBar, { height: top, backgroundColor: page }]} />
    </>
  );
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  chrome: { borderBottomWidth: 1 },
  statusBar: { pointerEvents: 'none' },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: MESURES_V2.entete,
    paddingLeft: MESURES_V2.marge,
    paddingRight: 2,
  },
  title: { flex: 1 },
});
