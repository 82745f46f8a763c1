import { type ReactNode, useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { clamp01 } from '#/core/clamp01';
import { motion } from '#/design/motion/motion';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useTheme } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { formatTime } from '#/features/feed/audio/playback';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { isSounding, type PlaybackPhase, type PlaybackStatus, player } from '#/platform/player';
import { Icon } from '#/ui/icon/Icon';
import { sonsAppActifs } from '#/ui/sounds/appSounds';
import { TexteV2 } from '#/ui/text/TexteV2';
import { PisteAudio } from './PisteAudio';
import { encresDe, type VarianteAudio } from './voiceInks';

interface Props {
  uri: string;
  /** Seconds; stands in until the file has told its own. */
  duree: number;
  waveform: readonly number[];
  variante?: VarianteAudio;
  autoLecture?: boolean;
  enPause?: boolean;
  /** Hears whether it loads, sounds or is over; "idle" when it goes away. */
  onPhase?: ((phase: PlaybackPhase) => void) | undefined;
  actions?: ReactNode;
  testID?: string;
}

const GLIDE = { duration: 130, easing: motion.easing.linear };
/** The dot waits where it was put until the sound has come this near. */
const SEEK_REACHED = 0.04;

const shownSeconds = ({ phase, position, duration }: PlaybackStatus, duree: number) =>
  Math.round(phase === 'playing' || (position > 0 && phase !== 'ended') ? position : (duration ?? duree));

function Lecteur({
  uri,
  duree,
  waveform,
  variante = 'surface',
  autoLecture = false,
  enPause = false,
  onPhase,
  actions,
  testID = 'lecteur',
}: Props) {
  const { t } = useTranslation();
  const { colors, isDark } = useTheme();
  const encres = encresDe(colors, isDark, variante);
  const [track] = useState(() => player.open(uri));
  const playing = useSyncExternalStore(track.subscribe, () => isSounding(track.status()));
  const seconds = useSyncExternalStore(track.subscribe, () => shownSeconds(track.status(), duree));
  const progress = useSharedValue(0);
  const isScrubbing = useRef(false);
  const pendingSeek = useRef<number | null>(null);

  const follow = useEffectEvent(({ phase, position, duration }: PlaybackStatus) => {
    onPhase?.(phase);
    if (isScrubbing.current) return;
    const share = phase === 'ended' ? 0 : clamp01(position / (duration || duree || 1));
    const sought = pendingSeek.current;
    if (phase === 'playing' && sought !== null && Math.abs(share - sought) >= SEEK_REACHED) return;
    pendingSeek.current = null;
    progress.set(phase === 'playing' ? withTiming(share, GLIDE) : share);
  });
  const leave = useEffectEvent(() => onPhase?.('idle'));
  useEffect(() => {
    const stop = track.subscribe((status) => follow(status));
    return () => {
      stop();
      track.release();
      leave();
    };
  }, [track]);

  const play = () => {
    track.setMuted(!sonsAppActifs());
    track.play();
  };
  const obey = useEffectEvent((paused: boolean) => {
    if (paused) return track.pause();
    if (!autoLecture || track.status().phase === 'ended') return;
    track.setMuted(!sonsAppActifs());
    track.playUnlessSilenced();
  });
  useEffect(() => obey(enPause), [enPause]);

  const beginScrub = () => {
    isScrubbing.current = true;
  };
  const commitScrub = (share: number) => {
    isScrubbing.current = false;
    pendingSeek.current = share;
    track.seek(share * (track.status().duration || duree));
  };

  return (
    <View style={[styles.row, { backgroundColor: encres.fond }]} testID={testID}>
      <Appui
        hitSlop={6}
        libelle={t(playing ? 'audio.pause' : 'audio.play')}
        onPress={playing ? track.pause : play}
        opacite={0.8}
        style={[styles.disc, { backgroundColor: encres.disque }]}
        testID={`${testID}-lecture`}
      >
        <Icon active color={encres.surDisque} name={playing ? 'pause' : 'play'} size={18} />
      </Appui>
      <PisteAudio
        beginScrub={beginScrub}
        commitScrub={commitScrub}
        lu={encres.lu}
        nonLu={encres.nonLu}
        progress={progress}
        waveform={waveform}
      />
      <TexteV2 couleur={encres.texte} style={styles.time} typo="metaFort">
        {formatTime(seconds)}
      </TexteV2>
      {actions}
    </View>
  );
}

/** A compact player for one short sound. Nothing is loaded before it plays. */
export function LecteurAudio(props: Props) {
  return <Lecteur key={props.uri} {...props} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.sm,
    borderRadius: radiusV2.group,
    borderCurve: 'continuous',
  },
  disc: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  time: { flexShrink: 0, minWidth: 36, textAlign: 'right', fontVariant: ['tabular-nums'] },
});
