import { createPlayer } from './createPlayer';
import type { DeviceEvents } from './types';

export { isSounding } from './createPlayer';
export type { AudioPlayer, PlaybackPhase, PlaybackStatus, Track } from './types';

/** What was asked of the device for one recording. A test plays its part through `events`. */
export interface FakeDevice {
  address: string;
  playing: boolean;
  /** Whether it may sound on a silenced phone. */
  asked: boolean;
  position: number;
  rate: number;
  muted: boolean;
  released: boolean;
  events: DeviceEvents;
}

/** Every device that was opened, in order. */
export const devices: FakeDevice[] = [];

export const player = createPlayer((address, events) => {
  const device: FakeDevice = {
    address,
    playing: false,
    asked: false,
    position: 0,
    rate: 1,
    muted: false,
    released: false,
    events,
  };
  const set = (changes: Partial<FakeDevice>) => void Object.assign(device, changes);
  devices.push(device);
  return {
    play: (asked) => {
      set({ playing: true, asked });
      events.progress(device.position, Number.NaN);
    },
    pause: () => set({ playing: false }),
    seek: (position) => set({ position }),
    setRate: (rate) => set({ rate }),
    setMuted: (muted) => set({ muted }),
    release: () => set({ playing: false, released: true }),
  };
});
