import type { Feature } from '../base/feature.ts';
import { chatLife, postChallengeCards } from './chatLife.ts';
import { openChatSocket } from './chatSocket.ts';
import { conversationRoutes } from './conversationRoutes.ts';
import { writeFirstChats } from './firstChats.ts';
import { messageRoutes } from './messageRoutes.ts';

export const chatFeature: Feature = {
  routes: [conversationRoutes, messageRoutes],
  seed: (world) => {
    writeFirstChats(world);
    postChallengeCards(world);
  },
  socket: openChatSocket,
  life: chatLife,
};
