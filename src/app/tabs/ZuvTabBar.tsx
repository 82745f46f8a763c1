import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { type ReactNode, useContext, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePageSocialeBlanche } from '#/core/navigation/tabRequests';
import { NAV_BAR_METRICS } from '#/design/palette/navBar';
import { ThemeFondBlanc, ThemeFondGris } from '#/design/theme/ThemeProvider';
import { useNavBarVisibility } from '#/ui/navBar/NavBarVisibility';
import AnimatedTabBar from './AnimatedTabBar';
import { hauteurVoileBarre } from './barShape';
import { TabRequestContext } from './TabRequestContext';
import { estOnglet, ONGLETS } from './tabs';
import { usePastilleSocial } from './usePastilleSocial';
import { useTabPresses } from './useTabPresses';
import { VoileBarreOnglets } from './VoileBarreOnglets';

/** The veil takes the ground of the page that scrolls beneath it. */
function FondDeLaPage({ page, children }: { page: number; children: ReactNode }) {
  const socialBlanc = usePageSocialeBlanche();
  const tab = ONGLETS[page]?.route;
  if (tab === 'Home' || (tab === 'Social' && socialBlanc)) return <ThemeFondBlanc>{children}</ThemeFondBlanc>;
  if (tab === 'Social') return <ThemeFondGris>{children}</ThemeFondGris>;
  return children;
}

function useTabRequests(navigation: BottomTabBarProps['navigation']) {
  const { requestedTab, ongletParams, clearRequestedTab } = useContext(TabRequestContext);
  useEffect(() => {
    if (!estOnglet(requestedTab)) return;
    navigation.navigate(requestedTab, requestedTab === 'Classement' ? ongletParams : undefined);
    clearRequestedTab();
  }, [requestedTab, ongletParams, clearRequestedTab, navigation]);
}

export function ZuvTabBar({ state, navigation }: BottomTabBarProps) {
  const { t } = useTranslation();
  const { masquage, hauteur } = useNavBarVisibility();
  const { currentPage, scrollOffset, onTabPress } = useTabPresses({ state, navigation });
  const unread = usePastilleSocial();
  useTabRequests(navigation);

  const bas = useSafeAreaInsets().bottom + NAV_BAR_METRICS.margeBasse;
  const haut = hauteurVoileBarre(bas);
  useEffect(() => hauteur.set(haut), [hauteur, haut]);
  const glissement = useAnimatedStyle(() => ({ transform: [{ translateY: masquage.get() * haut }] }));

  const tabs = ONGLETS.map((tab) => ({ ...tab, label: t(`tabs.${tab.key}`) }));
  return (
    <Animated.View
      style={[
        { position: 'absolute', left: 0, right: 0, bottom: 0, height: haut, pointerEvents: 'box-none' },
        glissement,
      ]}
    >
      <FondDeLaPage page={currentPage}>
        <VoileBarreOnglets bas={bas} />
      </FondDeLaPage>
      <AnimatedTabBar
        tabs={tabs}
        scrollOffset={scrollOffset}
        onTabPress={onTabPress}
        currentPage={currentPage}
        unreadCount={unread}
        style={{ bottom: bas }}
      />
    </Animated.View>
  );
}
