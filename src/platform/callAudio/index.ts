import { NativeModules } from 'react-native';
import type { CallAudio } from './types';

const manager = (): typeof import('react-native-incall-manager').default =>
  require('react-native-incall-manager').default;

/** Null in a build without the native part. */
export const callAudio: CallAudio | null = NativeModules.InCallManager
  ? {
      start: () => manager().start({ media: 'audio' }),
      stop: () => manager().stop(),
      startRingtone: (vibration, seconds) => manager().startRingtone('_DEFAULT_', [...vibration], 'default', seconds),
      stopRingtone: () => manager().stopRingtone(),
      startRingback: () => manager().startRingback('_DTMF_'),
      stopRingback: () => manager().stopRingback(),
      // The library takes null, though its types don't.
      forceLoudspeaker: (on) => manager().setForceSpeakerphoneOn(on as boolean),
      keepScreenOn: (on) => manager().setKeepScreenOn(on),
    }
  : null;
