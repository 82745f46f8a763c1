/*
 * Shows a generated HTML page that holds the video, and talks to it in scripts and messages. For
 * each uri an effect writes the page beside the video; the address that comes back mounts
 * `LocalPage`, whose messages go through `receive` to the callbacks. The handle's methods go the
 * other way, as scripts run in the page. The last range is kept in a ref, because a command sent
 * before the page is ready is lost.
 */
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { appState } from '#/platform/appState';
import { LocalPage, type LocalPageHandle, localPages } from '#/platform/localPage';
import { dossierDe, nomDePage, pageDuLecteur } from './page';
import { type CommandeLecteur, lireMessage, scriptDeCommande } from './protocol';

/**
 * Counted from the start of the effect, so the time spent writing the page is part of it.
 */
const READY_WITHIN_MS = 8000;

/** Times are milliseconds. No command is answered: what happens comes back through `onTemps`. */
export interface VideoPlayerHandle {
  lire(): void;
  pause(): void;
  aller(ms: number): void;
  plage(debutMs: number, finMs: number, boucle: boolean): void;
}

export interface VideoFacts {
  dureeMs: number;
  largeur: number;
  hauteur: number;
}

export interface VideoPlayerEvents {
  onPret: (facts: VideoFacts) => void;
  onTemps: (ms: number, isPlaying: boolean) => void;
  /** The range has ended, with the loop off. */
  onFin?: (() => void) | undefined;
  /** May come more than once. */
  onIndisponible: () => void;
}

interface LecteurVideoProps extends VideoPlayerEvents {
  ref?: Ref<VideoPlayerHandle> | undefined;
  uri: string;
  style?: StyleProp<ViewStyle>;
}

/** Writes the page beside its video, and answers how to take it away again. */
function writePage(uri: string, onWritten: (address: string) => void, onFailure: () => void) {
  // Turned off by the cleanup: a write that settles after the uri has changed must not report its
  // address or its failure.
  let current = true;
  const written = localPages.write(dossierDe(uri) + nomDePage(uri), pageDuLecteur(uri));
  written.then(
    (address) => current && onWritten(address),
    () => current && onFailure(),
  );
  return () => {
    current = false;
    // Chained to the write, so a page still being written when the cleanup runs is removed once it
    // exists. After a failed write there is no address to remove.
    written.then(localPages.remove, () => {});
  };
}

/** Plays a local video, with its sound and without controls. It takes no touches. */
export function LecteurVideo({ ref, uri, onPret, onTemps, onFin, onIndisponible, style }: LecteurVideoProps) {
  const page = useRef<LocalPageHandle>(null);
  const range = useRef<CommandeLecteur>(null);
  const patience = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The uri is kept with the address: on the first render after a change of uri, the old page no
  // longer matches and isn't shown for the new video.
  const [written, setWritten] = useState<{ uri: string; address: string } | null>(null);
  const send = (command: CommandeLecteur) => page.current?.run(scriptDeCommande(command));
  // Calls the latest callback without being a dependency; otherwise a parent passing a new
  // function would make the effect write the page again.
  const giveUp = useEffectEvent(onIndisponible);

  useEffect(() => {
    // Leaves before the timer and the write, so there is nothing to clean up.
    if (!localPages.canShow(uri)) return void giveUp();
    const timer = setTimeout(() => giveUp(), READY_WITHIN_MS);
    patience.current = timer;
    const remove = writePage(
      uri,
      (address) => setWritten({ uri, address }),
      () => giveUp(),
    );
    return () => {
      clearTimeout(timer);
      remove();
      setWritten(null);
    };
  }, [uri]);

  const pause = useEffectEvent(() => send({ c: 'pause' }));
  // Any phase but 'active' pauses. Coming back doesn't resume: that takes a new `lire`.
  useEffect(() => appState.subscribe((phase) => phase !== 'active' && pause()), []);

  useImperativeHandle(ref, () => ({
    lire: () => send({ c: 'lire' }),
    pause: () => send({ c: 'pause' }),
    aller: (ms) => send({ c: 'aller', s: ms / 1000 }),
    plage: (debutMs, finMs, boucle) => {
      // Stored before it is sent, in the page's seconds: 1500 and 4000 ms become 1.5 and 4.
      range.current = { c: 'plage', debut: debutMs / 1000, fin: finMs / 1000, boucle };
      send(range.current);
    },
  }));

  // A text that `lireMessage` can't read gives null, matches no case and is dropped.
  const receive = (text: string) => {
    const message = lireMessage(text);
    switch (message?.t) {
      case 'pret':
        clearTimeout(patience.current);
        // A page that wasn't ready hasn't heard it.
        if (range.current) send(range.current);
        return onPret({ dureeMs: Math.round(message.duree * 1000), largeur: message.l, hauteur: message.h });
      case 'temps':
        return onTemps(Math.round(message.s * 1000), message.lecture);
      case 'fin':
        return onFin?.();
      case 'erreur':
        return onIndisponible();
    }
  };

  return (
    <View style={[style, styles.untouched]}>
      {written?.uri === uri ? (
        <LocalPage
          address={written.address}
          folder={dossierDe(uri)}
          onFailure={() => onIndisponible()}
          onMessage={receive}
          ref={page}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ untouched: { pointerEvents: 'none' } });
