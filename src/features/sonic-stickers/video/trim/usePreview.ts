import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { createStore } from '#/core/createStore';
import { motion } from '#/design/motion/motion';
import type { Extrait } from '#/features/sonic-stickers/video/extrait';
import type { VideoFacts, VideoPlayerHandle } from '#/features/sonic-stickers/video/player/LecteurVideo';

/** The page reports its time this often: the playhead glides from one report to the next. */
const GLIDE = { duration: 100, easing: motion.easing.linear };

/** The player of the trim step, which loops over the extract. */
export function usePreview({ debutMs, finMs }: Extrait, onFacts: (facts: VideoFacts) => void) {
  const lecteurRef = useRef<VideoPlayerHandle>(null);
  const [phase, setPhase] = useState<'loading' | 'ready' | 'unavailable'>('loading');
  const [enLecture, setEnLecture] = useState(false);
  const [position] = useState(() => createStore(debutMs));
  const tempsSV = useSharedValue(debutMs);
  const resumes = useRef(false);

  useEffect(() => {
    if (finMs > debutMs) lecteurRef.current?.plage(debutMs, finMs, true);
  }, [debutMs, finMs]);

  // A notification can open another screen over this one, under which the extract would loop for ever.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) lecteurRef.current?.pause();
  }, [isFocused]);

  const aller = (ms: number) => lecteurRef.current?.aller(ms);

  return {
    lecteurRef,
    phase,
    enLecture,
    position,
    tempsSV,
    aller,
    onPret: (facts: VideoFacts) => {
      setPhase('ready');
      // Also at 0: a phone's page shows no picture before its first seek.
      aller(debutMs);
      onFacts(facts);
    },
    onTemps: (ms: number, isPlaying: boolean) => {
      tempsSV.set(isPlaying && ms > position.read() ? withTiming(ms, GLIDE) : ms);
      position.set(ms);
      setEnLecture(isPlaying);
    },
    onIndisponible: () => {
      setPhase('unavailable');
      setEnLecture(false);
    },
    onBasculer: () => {
      if (phase !== 'ready') return;
      if (enLecture) lecteurRef.current?.pause();
      else lecteurRef.current?.lire();
    },
    /** For the time of a drag, so that the picture can show the edge that moves. */
    hold: () => {
      resumes.current = enLecture;
      lecteurRef.current?.pause();
    },
    /** A video that was playing plays the new extract from its start. */
    release: (extrait: Extrait) => {
      if (!resumes.current) return;
      aller(extrait.debutMs);
      lecteurRef.current?.lire();
    },
  };
}
