import { memo, useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type SocialIntent, signalerOngletSocial, watchSocialTabIntent } from '#/core/navigation/tabRequests';
import { useDebounce } from '#/core/useDebounce';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ThemeFondGris } from '#/design/theme/ThemeProvider';
import { PorteDecouvrir } from '#/features/social/PorteDecouvrir';
import type { SceneProps } from '#/features/social/sceneProps';
import { player } from '#/platform/player';
import { useRegisterDoubleTap, useRegisterScrollToTop } from '#/ui/navBar/scrollToTop';
import { useRetourMateriel } from '#/ui/navigation/useRetourMateriel';
import { type FeedActionOption, FeedActionSheet } from '#/ui/sheets/FeedActionSheet';
import { CHROME_HEIGHT, SocialChrome } from './chrome/SocialChrome';
import { useChromeScroll } from './chrome/useChromeScroll';
import { SceneArea } from './SceneArea';
import { SCENE_OF_INTENT, SCENES } from './scenes';
import type { SceneKey } from './transitionScenes';
import { useSceneSwitch } from './useSceneSwitch';

const SHORTEST_SEARCH = 2;
const TYPING_PAUSE_MS = 250;

/** What the scenes have told the screen. */
interface Told {
  toTop?: () => void;
  search?: () => void;
  actions?: FeedActionOption[];
  isPinned?: boolean;
  ownHeader?: number;
}

type Passed =
  'actif' | 'chromeTopPadding' | 'chromeTranslateY' | 'demande' | `onScroll${'Worklet' | 'EndWorklet' | 'Signal'}`;

interface SlotProps extends Pick<SceneProps, Passed> {
  scene: SceneKey;
  ouverte: boolean;
  texte: string;
  onQuery: (query: string | null) => void;
  onTell: (scene: SceneKey, told: Told) => void;
}

/** Nothing that changes for the scene in view reaches a hidden one. */
const SceneSlot = memo(function SceneSlot({ scene, ouverte, texte, onQuery, onTell, ...passed }: SlotProps) {
  const Scene = SCENES[scene];
  const [tellers] = useState(() => ({
    onChromePinChange: (isPinned: boolean) => onTell(scene, { isPinned }),
    onHauteurChrome: (ownHeader: number) => onTell(scene, { ownHeader }),
    onRegisterActions: (actions: FeedActionOption[]) => onTell(scene, { actions }),
    onRegisterSearch: (search: () => void) => onTell(scene, { search }),
    onRegisterRefreshHandle: (toTop: () => void) => onTell(scene, { toTop }),
  }));
  const rechercheExterne = { ouverte, texte, onOuvrir: () => onQuery(''), onFermer: () => onQuery(null) };
  return Scene ? <Scene {...passed} {...tellers} rechercheExterne={rechercheExterne} /> : null;
});

function SocialScreenContenu() {
  const { page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  const [chromeHeight, setChromeHeight] = useState(top + CHROME_HEIGHT);
  const [told, setTold] = useState<Partial<Record<SceneKey, Told>>>({});
  const [query, setQuery] = useState<string | null>(null);
  const [demande, setDemande] = useState<SceneProps['demande']>(null);
  const [areActionsShown, showActions] = useState(false);
  const typed = useDebounce(query?.trim() ?? '', TYPING_PAUSE_MS);
  const isSearching = query !== null;

  const { choose, due, ...stage } = useSceneSwitch();
  const { current } = stage;
  const { actions = [], isPinned = false, ownHeader = 0, search } = told[current] ?? {};
  const { show, ...scroll } = useChromeScroll(chromeHeight + ownHeader, isPinned || isSearching);

  const goTo = (scene: SceneKey) => {
    if (!SCENES[scene]) return;
    const done = choose(scene);
    if (done === 'nothing') return;
    show();
    if (done === 'again') return told[scene]?.toTop?.();
    Keyboard.dismiss();
    player.pauseAll();
    setQuery(null);
  };

  useRegisterScrollToTop('social', () => {
    goTo('feed');
    if (current !== 'feed') told.feed?.toTop?.();
  });
  useRegisterDoubleTap('social', () => goTo(SCENES.discussions ? 'discussions' : 'feed'));

  const follow = useEffectEvent((intent: SocialIntent) => {
    if (SCENE_OF_INTENT[intent] !== current) goTo(SCENE_OF_INTENT[intent]);
    setDemande({ intent });
  });
  useEffect(() => watchSocialTabIntent((intent) => follow(intent)), []);
  const goToDue = useEffectEvent(goTo);
  useEffect(() => {
    if (!due) return;
    const frame = requestAnimationFrame(() => goToDue(due));
    return () => cancelAnimationFrame(frame);
  }, [due]);
  useEffect(() => {
    signalerOngletSocial(current);
    return () => signalerOngletSocial(null);
  }, [current]);
  useRetourMateriel(isSearching, () => setQuery(null));

  const tell = (scene: SceneKey, news: Told) => setTold((all) => ({ ...all, [scene]: { ...all[scene], ...news } }));

  const renderScene = (scene: SceneKey, isInView: boolean) => {
    const ouverte = isSearching && scene === current;
    return (
      <SceneSlot
        {...scroll}
        actif={isInView}
        chromeTopPadding={chromeHeight}
        demande={demande && SCENE_OF_INTENT[demande.intent] === scene ? demande : null}
        onQuery={setQuery}
        onTell={tell}
        ouverte={ouverte}
        scene={scene}
        texte={ouverte && typed.length >= SHORTEST_SEARCH ? typed : ''}
      />
    );
  };

  return (
    <PorteDecouvrir value={() => goTo('decouvrir')}>
      <View style={[styles.screen, { backgroundColor: page }]} testID="social-screen">
        <SocialChrome
          chromeTranslateY={scroll.chromeTranslateY}
          current={current}
          onChoose={goTo}
          onHeight={setChromeHeight}
          onNew={actions.length > 0 ? () => showActions(true) : undefined}
          onQuery={setQuery}
          onSearch={search ?? (() => setQuery(''))}
          query={query}
        />
        <SceneArea {...stage} renderScene={renderScene} />
        <FeedActionSheet onClose={() => showActions(false)} options={actions} visible={areActionsShown} />
      </View>
    </PorteDecouvrir>
  );
}

/** The Social tab: its scenes under one floating header. */
export const SocialScreen = () => (
  <ThemeFondGris>
    <SocialScreenContenu />
  </ThemeFondGris>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
