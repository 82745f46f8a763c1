import { EventEmitter } from 'node:events';
import { sounding } from '#/platform/callAudio/fake';
import { createFakePeer } from '#/platform/peer/fake';
import { type CallPorts, CallService, DELAI_RECONNEXION_MS } from './CallService';
import type { CallPayload } from './callEvents';

jest.useFakeTimers();
const settle = () => jest.advanceTimersByTimeAsync(0);

function phone(ports: Partial<CallPorts> = {}) {
  const device = createFakePeer();
  const wire = new EventEmitter();
  const sent: string[] = [];
  const heard: string[] = [];
  const socket = {
    connected: true,
    emit: (name: string) => sent.push(name.slice('call:'.length)),
    on: wire.on.bind(wire),
    off: wire.off.bind(wire),
  };
  const service = new CallService({
    socket: () => socket,
    peer: device.peer,
    requestPermission: async () => ({ granted: true, canAskAgain: true }),
    iceServers: async () => [],
    ...ports,
  });
  service.setupSocketListeners();
  service.addListener((event, { reason, code }) => heard.push([event, reason ?? code].filter(Boolean).join(' ')));
  const hear = async (signal: string, payload: CallPayload = {}) => {
    wire.emit(`call:${signal}`, { callId: 'c1', ...payload });
    await settle();
  };
  const open = () => [device.microphones.size, device.connections.size, ...sounding];
  const iceState = (state: string) => [...device.connections][0]?.events.iceState(state);
  return { service, device, sent, heard, hear, open, iceState };
}

const NOTHING_OPEN = [0, 0];

async function inCall() {
  const caller = phone();
  await caller.service.initiateCall('malo');
  await caller.hear('ringing');
  await caller.hear('accepted');
  await caller.hear('answer', { sdp: {} });
  return caller;
}

test('an offer is answered once the member has accepted, with the candidates that came before it', async () => {
  const { service, device, sent, hear, open } = phone();
  await hear('incoming');
  await hear('offer', { sdp: {} });
  expect([sent, open()]).toEqual([[], [0, 0, 'ringtone', 'screen']]);

  await service.acceptCall('c1');
  await hear('ice-candidate', { candidate: { early: true } });
  await hear('offer', { sdp: {} });
  expect(sent).toEqual(['accept', 'ice-candidate', 'answer']);
  expect([...device.connections][0]?.candidates).toEqual([{ early: true }]);
  await hear('ended');
  expect(open()).toEqual(NOTHING_OPEN);
});

test('what is said of another call leaves this one alone', async () => {
  const { service, heard, hear, open } = await inCall();
  for (const signal of ['ended', 'rejected', 'incoming', 'accepted']) await hear(signal, { callId: 'old' });
  expect([heard, open()]).toEqual([
    ['ringing', 'accepted', 'connected'],
    [1, 1, 'mode'],
  ]);
  service.hangup();
});

test('a call given up while the microphone opens invites nobody', async () => {
  const { service, device, sent, open } = phone();
  const { openMicrophone } = device.peer;
  device.peer.openMicrophone = () => {
    service.terminerSiEnCours('IDLE');
    return openMicrophone();
  };
  await service.initiateCall('malo');
  expect([sent, open()]).toEqual([[], NOTHING_OPEN]);
});

test('a call hung up while the servers are asked for leaves no connection', async () => {
  const { service, sent, hear, open } = phone({ iceServers: () => new Promise((tell) => setTimeout(tell, 500, [])) });
  await service.initiateCall('malo');
  await hear('ringing');
  await hear('accepted');
  service.hangup();
  await jest.advanceTimersByTimeAsync(500);
  expect([sent, open()]).toEqual([['initiate', 'hangup'], NOTHING_OPEN]);
});

test('an invitation given up on its way is hung up as soon as it rings', async () => {
  const { service, sent, heard, hear, open } = phone();
  await service.initiateCall('malo');
  service.hangup();
  service.terminerSiEnCours('IDLE');
  await hear('ringing');
  expect([sent, heard, open()]).toEqual([['initiate', 'hangup'], [], NOTHING_OPEN]);
});

test('of two who call each other at once, the one who is refused can answer the other', async () => {
  const { service, sent, heard, hear } = phone();
  await service.initiateCall('malo');
  await hear('incoming');
  await hear('error', { callId: undefined, code: 'BUSY' });
  await service.acceptCall('c1');
  expect([sent, heard]).toEqual([['initiate', 'accept'], ['incoming']]);
  await hear('error', { callId: undefined, code: 'FAILED' });
  expect(heard.at(-1)).toBe('error FAILED');
});

test('a refused microphone leaves the call waiting', async () => {
  const { service, hear } = phone({ requestPermission: async () => ({ granted: false, canAskAgain: false }) });
  await hear('incoming');
  await expect(service.acceptCall('c1')).rejects.toMatchObject({ code: 'MICRO_BLOQUE' });
  expect(service.appelEntrantEnAttente()).toMatchObject({ callId: 'c1' });
  jest.advanceTimersByTime(60_001);
  expect(service.appelEntrantEnAttente()).toBeNull();
});

test('a lost connection has ten seconds to come back', async () => {
  const { heard, iceState, open } = await inCall();
  iceState('disconnected');
  jest.advanceTimersByTime(DELAI_RECONNEXION_MS - 1);
  iceState('connected');
  iceState('disconnected');
  jest.advanceTimersByTime(DELAI_RECONNEXION_MS);
  expect(heard.slice(3).filter((event) => event !== 'iceState')).toEqual([
    'reconnecting',
    'reconnected',
    'reconnecting',
    'ended coupe',
  ]);
  expect(open()).toEqual(NOTHING_OPEN);
});
