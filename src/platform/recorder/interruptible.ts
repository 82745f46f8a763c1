import { appState } from '#/platform/appState';
import { takeSound } from '#/platform/sound/owner';
import type { Recorder, Recording, RecordingStatus } from './types';

/**
 * The rule that every platform shares: a take that a call or another take interrupts, or whose member leaves the app, has
 * ended by itself, and what was said until then is kept. A phone would go on with it by itself at the return.
 */
export const interruptible =
  (open: Recorder['start']): Recorder['start'] =>
  async (settings) => {
    let opening: Promise<Recording> | undefined;
    let last: RecordingStatus | undefined;
    let file: Promise<string | null> | undefined;
    const interrupt = () => opening?.then(end).catch(() => {});
    const giveSoundBack = takeSound('recorder', interrupt);
    if (!giveSoundBack) throw new Error('A call has the microphone');
    const stopWatching = appState.subscribe((phase) => phase === 'background' && void interrupt());
    const giveBack = () => {
      stopWatching();
      giveSoundBack();
    };

    function end(take: Recording) {
      last ??= { ...take.status(), isRecording: false };
      file ??= take.stop().finally(giveBack);
      return file;
    }
    opening = open(settings);
    try {
      const take = await opening;
      return { status: () => last ?? take.status(), stop: () => end(take) };
    } catch (failure) {
      giveBack();
      throw failure;
    }
  };
