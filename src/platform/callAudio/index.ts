// biome-ignore lint/correctness/useReactNativePlatformComponents: the browser has a file of its own, and other phones no such permission.
import { NativeModules, PermissionsAndroid, Platform } from 'react-native';
import { ringVibration } from './ringVibration';
import type { CallAudio } from './types';

const ANDROID_12 = 31;
const HEADSET = 'android.permission.BLUETOOTH_CONNECT';

const manager = (): typeof import('react-native-incall-manager').default =>
  require('react-native-incall-manager').default;

/** Null in a build without the native part. */
export const callAudio: CallAudio | null = NativeModules.InCallManager
  ? {
      askForHeadset: async () => {
        if (Number(Platform.Version) >= ANDROID_12) await PermissionsAndroid.request(HEADSET);
      },
      start: (title) => {
        manager().start({ media: 'audio' });
        NativeModules.CallService?.start(title);
      },
      stop: () => {
        manager().stop();
        NativeModules.CallService?.stop();
      },
      startRingtone: (vibration, seconds) =>
        manager().startRingtone('_DEFAULT_', ringVibration(vibration, seconds), 'default', seconds),
      stopRingtone: () => manager().stopRingtone(),
      startRingback: () => manager().startRingback('_DTMF_'),
      stopRingback: () => manager().stopRingback(),
      // False would force the earpiece, also where a headset is worn. The library takes null, though its types don't.
      forceLoudspeaker: (on) => manager().setForceSpeakerphoneOn((on || null) as boolean),
      keepScreenOn: (on) => manager().setKeepScreenOn(on),
    }
  : null;
