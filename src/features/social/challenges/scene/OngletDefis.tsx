import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useAnimatedScrollHandler } from 'react-native-reanimated';
import { useDoor } from '#/core/navigation/doors';
import { setSocialTabIntent, signalerDefisVidesEnClair } from '#/core/navigation/tabRequests';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { DEFAULT_COMMISSION_RATE } from '#/features/betting/rules/stakes';
import type { Challenge } from '#/features/social/challenges/challenge';
import { useActiveChallenges } from '#/features/social/challenges/challengeQueries';
import { contreTesAmis, rangerDefis } from '#/features/social/challenges/challengeSorting';
import { useDefisEnRefus } from '#/features/social/challenges/deferredDecline';
import { useChallengeAnswers } from '#/features/social/challenges/useChallengeAnswers';
import { useExpiryClock } from '#/features/social/challenges/useExpiryClock';
import { useMoi } from '#/features/social/challenges/useMoi';
import type { SceneProps } from '#/features/social/sceneProps';
import { useSocialRefresh } from '#/features/social/useSocialRefresh';
import { SegmentsV2 } from '#/ui/controls/SegmentsV2';
import { LongList, type LongListRef } from '#/ui/lists/LongList';
import { TirerPourActualiser } from '#/ui/lists/TirerPourActualiser';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { VideDefis } from './emptyStates';
import { SceneRow } from './SceneRow';
import { StartButton } from './StartButton';
import { type SceneItem, SEGMENTS, type Segment, sceneItems } from './sceneItems';

const NONE: readonly Challenge[] = [];
/** A challenge that comes first must be seen there, not pushed above what was shown. */
const NOT_ANCHORED = { disabled: true };
const keyOf = ({ key }: SceneItem) => key;
const typeOf = ({ type }: SceneItem) => type;

/** The scene of the Social tab that lists the member's challenges. */
export function OngletDefis(props: SceneProps) {
  const { actif, chromeTopPadding, onScrollWorklet, onScrollEndWorklet } = props;
  const { onRegisterActions, onRegisterRefreshHandle } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const moi = useMoi();
  const list = useRef<LongListRef<SceneItem>>(null);
  const openDetail = useDoor('ChallengeDetailScreen');
  const openEvents = useDoor('PopularEvents');
  const { accept, onDeclineChallenge, sheet } = useChallengeAnswers();
  const { pull } = useSocialRefresh();
  const [segment, setSegment] = useState<Segment>('aTraiter');

  const { data, isError, isPaused, refetch } = useActiveChallenges();
  const all = data ?? NONE;
  const maintenant = useExpiryClock(all, useAuPremierPlan() && actif);
  const declined = useDefisEnRefus();
  const sorted = rangerDefis(
    all.filter(({ toUserId }) => toUserId === moi.id),
    all.filter(({ fromUserId }) => fromUserId === moi.id),
    maintenant,
  );
  // After the sorting: an id stays among the declined for good, and its challenge belongs with the finished ones.
  const ranges = { ...sorted, aTraiter: sorted.aTraiter.filter(({ defi }) => !declined.has(defi.id)) };
  const hasAny = SEGMENTS.some((one) => sorted[one].length > 0);
  const items = hasAny ? sceneItems(segment, ranges, contreTesAmis(all, moi.id, maintenant), t) : [];

  const isEmptyByDay = data !== undefined && !hasAny && !p.sombre;
  useEffect(() => {
    signalerDefisVidesEnClair(isEmptyByDay);
    return () => signalerDefisVidesEnClair(false);
  }, [isEmptyByDay]);

  const start = () => openEvents();
  const startLater = useEffectEvent(start);
  useEffect(() => {
    onRegisterActions([{ key: 'defi', label: t('refonte.defis.lancer'), icone: 'sword', onPress: () => startLater() }]);
  }, [onRegisterActions, t]);
  useEffect(
    () => onRegisterRefreshHandle(() => list.current?.scrollToOffset({ offset: 0, animated: true })),
    [onRegisterRefreshHandle],
  );
  const onScroll = useAnimatedScrollHandler({
    onScroll: ({ contentOffset }) => onScrollWorklet(Math.max(0, contentOffset.y)),
    onEndDrag: () => onScrollEndWorklet(),
    onMomentumEnd: () => onScrollEndWorklet(),
  });
  const onSegment = (next: Segment) => {
    setSegment(next);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };

  const withoutRows = () => {
    if (data) {
      const onMur = () => setSocialTabIntent('mur');
      return <VideDefis commission={DEFAULT_COMMISSION_RATE * 100} moi={moi} onLancer={start} onMur={onMur} />;
    }
    if (!isError && !isPaused) return <EtatV2 type="chargement" />;
    const action = { libelle: t('common.retry'), onPress: () => void refetch() };
    return (
      <EtatV2 action={action} compact phrase={t('states.errorMessage')} titre={t('states.errorTitle')} type="erreur" />
    );
  };
  const options = SEGMENTS.map((cle) => ({
    cle,
    libelle: t(`refonteV2.defis.${cle}`),
    compte: (cle !== 'termines' && ranges[cle].length) || undefined,
  }));

  return (
    <View style={[styles.scene, { backgroundColor: p.page }]} testID="defis-page">
      <LongList
        contentContainerStyle={styles.content}
        data={items}
        keyOf={keyOf}
        ListEmptyComponent={withoutRows()}
        ListHeaderComponent={
          <View style={[styles.header, { paddingTop: chromeTopPadding + ESPACES_V2.ml }]}>
            {hasAny ? (
              <SegmentsV2
                actif={segment}
                onChange={(cle) => onSegment(cle as Segment)}
                options={options}
                serres
                testID="defis-segments"
              />
            ) : null}
            {data && isError ? (
              <TexteV2 accessibilityLiveRegion="polite" couleur={p.texteSecondaire} typo="meta">
                {t('refonteV2.defis.perime')}
              </TexteV2>
            ) : null}
          </View>
        }
        maintainVisibleContentPosition={NOT_ANCHORED}
        onScroll={onScroll}
        overScrollMode="never"
        Row={SceneRow}
        ref={list}
        refreshControl={<TirerPourActualiser {...pull} progressViewOffset={chromeTopPadding} />}
        shared={{
          moi,
          maintenant,
          onSegment,
          // By its id a notification about it knows the page that is in front.
          onOuvrir: (challenge) => openDetail({ challengeId: challenge.id, challenge }),
          onAccept: accept,
          onDecline: onDeclineChallenge,
        }}
        testID="defis-liste"
        typeOf={typeOf}
      />
      {/* On a small phone it would cover the buttons of a received challenge. */}
      {hasAny && items[0]?.type !== 'card' ? <StartButton onPress={start} /> : null}
      {sheet}
    </View>
  );
}

const styles = StyleSheet.create({
  scene: { flex: 1 },
  header: { gap: ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge, paddingBottom: ESPACES_V2.xs },
  // Clear of the tab bar and of the button above it.
  content: { paddingBottom: 200 },
});
