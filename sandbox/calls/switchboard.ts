/*
 * Carries calls between two members: `openSwitchboard` handles the signals of one socket, while
 * the set of calls is shared by the sockets of a world. A call rings from `call:initiate` until a
 * device accepts it, and then passes connection data between its two sockets. Rejection, hang-up,
 * disconnection and timeout all go through `end`, which removes the call and tells both sides.
 * Nothing here sets a timer, so the function from `unansweredCalls` has to be run again and again.
 */
import { type MemberSocket, rooms } from '../base/channel.ts';
import { perWorld } from '../base/feature.ts';
import type { World } from '../base/world.ts';
import { memberCard } from '../members/memberRecords.ts';
import { blocksIn } from '../social/blocks.ts';

const RINGS_FOR = 30_000;

/** A call rings on all of the callee's devices, and goes on between two sockets. */
type Call = {
  callId: string;
  callerId: string;
  calleeId: string;
  caller: MemberSocket;
  /**
   * Absent as long as the call rings; its presence is what marks a call as answered.
   */
  callee?: MemberSocket;
  since: number;
};

const callsIn = perWorld(() => new Set<Call>());

/**
 * `signal` is for the caller alone. The other side gets `call:ended`: on the socket that answered,
 * or on all the callee's devices if none has.
 */
function end(world: World, call: Call, signal: 'call:ended' | 'call:rejected', reason?: string) {
  const { callId, caller, callee, calleeId } = call;
  callsIn(world).delete(call);
  caller.emit(signal, { callId, reason });
  world.channel.push(callee?.id ?? rooms.member(calleeId), 'call:ended', { callId, reason });
}

/** Calls that nobody answers end by themselves. The members whom the sandbox plays never pick up. */
export const unansweredCalls = (world: World) => () => {
  for (const call of callsIn(world)) {
    if (!call.callee && world.clock.now() - call.since >= RINGS_FOR) end(world, call, 'call:ended', 'timeout');
  }
};

/** Connects two members, and passes on what their devices tell each other. */
export function openSwitchboard(socket: MemberSocket, world: World) {
  const { memberId } = socket.data.session;
  const calls = callsIn(world);
  const memberOf = (id: unknown) => world.members.find((member) => member.id === id);
  const isOn = (call: Call) => call.caller === socket || call.callee === socket;
  const ringsHere = (call: Call) => call.calleeId === memberId && !call.callee;
  const on = (signal: string, may: (call: Call) => boolean, act: (call: Call, payload: object) => void) =>
    socket.on(`call:${signal}`, (payload) => {
      // A signal about an unknown call, or from a socket that may not send it, is dropped without
      // a reply.
      const call = [...calls].find(({ callId }) => callId === payload?.callId);
      if (call && may(call)) act(call, payload);
    });
  const dropOwn = () => {
    for (const call of calls) if (isOn(call)) end(world, call, 'call:ended', 'disconnected');
  };

  socket.on('call:initiate', (payload) => {
    // A device whose connection failed says nothing of it: its next call tells.
    dropOwn();
    const [from, to] = [memberOf(memberId), memberOf(payload?.calleeId)];
    if (!from || !to || from === to || blocksIn(world).between(from.id, to.id)) {
      return void socket.emit('call:error', { code: 'FAILED', message: 'Appel impossible.' });
    }
    // Looks at the person called, on any device and in either role, whether the call is ringing or
    // answered.
    if ([...calls].some(({ callerId, calleeId }) => callerId === to.id || calleeId === to.id)) {
      return void socket.emit('call:error', { code: 'BUSY', message: 'Déjà en ligne.' });
    }
    const callId = crypto.randomUUID();
    calls.add({ callId, callerId: from.id, calleeId: to.id, caller: socket, since: world.clock.now() });
    socket.emit('call:ringing', { callId, calleeId: to.id, calleeUsername: to.username });
    const { avatarUrl } = memberCard(world, from);
    const caller = { callerId: from.id, callerUsername: from.username, callerAvatarUrl: avatarUrl };
    world.channel.push(rooms.member(to.id), 'call:incoming', { callId, ...caller });
  });

  on('accept', ringsHere, (call) => {
    // From here `ringsHere` is false for the call, so a second device can't accept it too.
    call.callee = socket;
    call.caller.emit('call:accepted', { callId: call.callId });
    // Leaves out the accepting socket, so that the member's other devices stop ringing and this
    // one goes on.
    socket.to(rooms.member(memberId)).emit('call:ended', { callId: call.callId, reason: 'elsewhere' });
  });
  on('reject', ringsHere, (call) => end(world, call, 'call:rejected', 'elsewhere'));
  on(
    'hangup',
    (call) => isOn(call) || ringsHere(call),
    (call) => end(world, call, 'call:ended', 'hangup'),
  );
  for (const signal of ['offer', 'answer', 'ice-candidate'] as const) {
    // Before the call is accepted there is no callee socket, and what the caller sends is dropped.
    on(signal, isOn, ({ caller, callee }, payload) =>
      (socket === caller ? callee : caller)?.emit(`call:${signal}`, payload),
    );
  }
  // A device that merely rings isn't on the call, so its loss leaves the others ringing.
  socket.on('disconnect', dropOwn);
}
