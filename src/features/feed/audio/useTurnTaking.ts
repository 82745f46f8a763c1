import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { useStore } from '#/core/createStore';
import { toast } from '#/core/toast';
import { i18n } from '#/i18n/i18n';
import { useAudioAutoResumePref } from './audioPreferences';
import { type FeedAudio, useFeedAudio } from './FeedAudioProvider';
import type { Playback } from './playback';

function holdSlot(setSlot: FeedAudio['setCurrentPlaying'], playerId: string) {
  setSlot(playerId);
  return () => setSlot((holder) => (holder === playerId ? null : holder));
}

/** Ties a recording to its screen: it stops out of sight and with its card. The device lets only one sound at a time. */
export function useTurnTaking(playback: Playback, playerId: string) {
  const { setCurrentPlaying, visiblePostIds } = useFeedAudio();
  const [autoResume] = useAudioAutoResumePref();
  const { playing, failed } = useStore(playback.view);
  const screen = use(NavigationContext);

  useEffect(
    () => (playing ? holdSlot(setCurrentPlaying, playerId) : undefined),
    [playing, playerId, setCurrentPlaying],
  );

  // Only a new report stops it: a card at the screen's edge is in none yet, and the member has just pressed it.
  const reported = useRef(visiblePostIds);
  useEffect(() => {
    const isNews = reported.current !== visiblePostIds;
    reported.current = visiblePostIds;
    if (visiblePostIds.has(playerId)) {
      if (autoResume) playback.comeBack();
    } else if (isNews && visiblePostIds.size > 0) {
      playback.leaveScreen();
    }
  }, [visiblePostIds, playerId, autoResume, playback]);

  useEffect(() => {
    if (failed) toast.outcome({ type: 'error', message: i18n.t('feed.audioIllisible') });
  }, [failed]);

  // A covered screen is frozen: it hears events, but draws nothing.
  useEffect(() => screen?.addListener('blur', playback.pause), [screen, playback]);
  useEffect(() => playback.release, [playback]);
}
