import { auFinDeSession } from '#/core/session/purge';
import { socketService } from '#/core/socket/socketService';
import { peer } from '#/platform/peer';
import { player } from '#/platform/player';
import { recorder } from '#/platform/recorder';
import { CallService } from './CallService';
import { getIceServers } from './iceServers';

export const isWebRTCAvailable = () => peer !== null;

export const callService = new CallService({
  socket: () => socketService.socket,
  peer,
  requestPermission: () => recorder.requestPermission(),
  iceServers: () => getIceServers(),
});

callService.addListener((event) => {
  if (event === 'incoming' || event === 'ringing') player.pauseAll();
});

auFinDeSession(() => callService.hangup());
