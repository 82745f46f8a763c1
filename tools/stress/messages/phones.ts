import { once } from 'node:events';
import { MessageChannel, type MessagePort, Worker } from 'node:worker_threads';
import type { Member } from '../../../sandbox/base/types.ts';
import type { World } from '../../../sandbox/base/world.ts';
import type { Orders } from './phone.ts';

export interface Setup {
  speed: number;
  memberId: string;
  conversationId: string;
  accessToken: string;
  refreshToken: string;
  /** What the device has stored. */
  storage: [string, string][];
}

export interface Order {
  name: keyof Orders;
  given: unknown;
  answerTo: MessagePort;
}

/** A member's phone, on which the app can be ended and opened again. */
export async function createPhone(world: World, member: Member, chat: Pick<Setup, 'speed' | 'conversationId'>) {
  async function open(storage: Setup['storage']) {
    const { accessToken, refreshToken } = world.sessions.open(member);
    const workerData: Setup = { ...chat, memberId: member.id, accessToken, refreshToken, storage };
    const opened = new Worker(new URL('./phone.ts', import.meta.url), { workerData });
    await once(opened, 'message');
    return opened;
  }
  let app = await open([]);

  async function ask<Name extends keyof Orders>(name: Name, ...[given]: Parameters<Orders[Name]>) {
    const { port1: answerTo, port2 } = new MessageChannel();
    app.postMessage({ name, given, answerTo } satisfies Order, [answerTo]);
    const [answer] = await once(port2, 'message');
    return answer as Awaited<ReturnType<Orders[Name]>>;
  }

  return {
    member,
    ask,
    /** Without warning: what it hadn't stored yet is gone. */
    restart: async () => {
      const storage = await ask('storage');
      await app.terminate();
      app = await open(storage);
    },
    stop: () => app.terminate(),
  };
}
