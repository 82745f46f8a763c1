import type { CallAudio } from './types';

/** What the phone would be doing. */
export const sounding = new Set<'mode' | 'ringtone' | 'ringback' | 'loudspeaker' | 'screen'>();

const turn = (what: Parameters<typeof sounding.add>[0], on: boolean) =>
  void (on ? sounding.add(what) : sounding.delete(what));

export const callAudio: CallAudio | null = {
  askForHeadset: async () => {},
  start: () => turn('mode', true),
  stop: () => {
    turn('mode', false);
    turn('screen', false);
  },
  startRingtone: () => turn('ringtone', true),
  stopRingtone: () => turn('ringtone', false),
  startRingback: () => turn('ringback', true),
  stopRingback: () => turn('ringback', false),
  forceLoudspeaker: (on) => turn('loudspeaker', on),
  keepScreenOn: (on) => turn('screen', on),
};
