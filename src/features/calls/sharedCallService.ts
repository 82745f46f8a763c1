import { auFinDeSession } from '#/core/session/purge';
import { socketService } from '#/core/socket/socketService';
import { peer } from '#/platform/peer';
import { recorder } from '#/platform/recorder';
import { takeSound } from '#/platform/sound/owner';
import { CallService } from './CallService';
import { getIceServers } from './iceServers';

export const isWebRTCAvailable = () => peer !== null;

export const callService = new CallService({
  socket: () => socketService.socket,
  peer,
  requestPermission: () => recorder.requestPermission(),
  iceServers: () => getIceServers(),
  occupyLine: () => {
    const ends = [takeSound('call', () => {}), socketService.keepOpen()];
    return () => {
      for (const end of ends) end?.();
    };
  },
});

auFinDeSession(() => callService.hangup());
