// One member's app with a chat open, wired as its root and its screen wire it. It runs in a thread of its own: the
// app's modules exist once in each, and a thread can be ended at any moment, as an app can.
import { parentPort, workerData } from 'node:worker_threads';
import { pause, runAppCode, speedUp } from '../appInNode.ts';
import type { Order, Setup } from './phones.ts';

const { speed, memberId, conversationId, accessToken, refreshToken, storage }: Setup = workerData;
console.log = () => {};
speedUp(speed);
runAppCode();

const { stored } = await import('#/platform/keyValue/fake');
for (const [key, value] of storage) stored.set(key, value);

const { InfiniteQueryObserver } = await import('@tanstack/react-query');
const { persistQueryClient } = await import('@tanstack/react-query-persist-client');
const { persister } = await import('#/core/cache/persistence');
const { queryClient } = await import('#/core/cache/queryClient');
const { initCertificatePinning } = await import('#/core/certificatePinning');
const { connectivityManager } = await import('#/core/network/connectivityManager');
const { getToken, saveRefreshToken, saveToken } = await import('#/core/session/tokenStore');
const { socketService } = await import('#/core/socket/socketService');
const { synchronise } = await import('#/core/sync/synchronise');
const { routeDMEvents } = await import('#/features/chat/live/routeDMEvents');
const { directKeys, readLiveList, refreshHistories } = await import('#/features/chat/messages/threads');
const { takeFromLiveList } = await import('#/features/chat/messages/failedMessages');
const { checkNotStored, historyQuery, mergeThread } = await import('#/features/chat/messages/history');
const { keepUnsentMessages } = await import('#/features/chat/messages/outbox');
const { sendDM } = await import('#/features/chat/messages/sendDM');

await initCertificatePinning();
await Promise.all([saveToken(accessToken), saveRefreshToken(refreshToken)]);
await persistQueryClient({ queryClient, persister })[1];
keepUnsentMessages(queryClient, memberId);

const history = new InfiniteQueryObserver(queryClient, historyQuery(conversationId));
history.subscribe(() => {});

socketService.connect(accessToken);
const { socket } = socketService;
if (!socket) throw new Error('The app has no connection.');
routeDMEvents(socket, { client: queryClient, memberId, setTyping: () => {}, onMessage: () => {} });
socket.on('connect', () => {
  refreshHistories(queryClient);
  void pause(400).then(() => synchronise(queryClient));
});

const thread = () => mergeThread(history.getCurrentResult().data?.pages, readLiveList(queryClient, conversationId));
const unanswered = new Set<string>();
function send(text: string) {
  unanswered.add(text);
  sendDM(queryClient, conversationId, memberId, text).then(
    () => unanswered.delete(text),
    () => {},
  );
}
const isSending = () => thread().filter(({ status }) => status === 'sending').length;

const orders = {
  /** Answers how many messages wait, this one among them. */
  send: (text: string) => {
    send(text);
    return isSending();
  },
  /** A tap on the oldest failed message; answers its text if it went out again. */
  resend: async () => {
    const { id, content } = thread().find(({ status }) => status === 'failed') ?? {};
    if (!id || !content || !(await checkNotStored(queryClient, conversationId, id))) return null;
    if (!takeFromLiveList(queryClient, directKeys(conversationId)[1], id)) return null;
    send(content);
    return content;
  },
  /** A tunnel: nothing is pushed for a while. */
  loseConnection: (ms: number) => {
    socket.disconnect();
    void pause(ms).then(() => socket.connect());
  },
  unanswered: () => [...unanswered],
  isSignedIn: async () => Boolean(await getToken()),
  storage: () => [...stored],
  settle: async () => {
    await connectivityManager.retry();
    for (let left = 120; left > 0 && (isSending() || queryClient.isFetching()); left -= 1) await pause(1000);
    // As when the member comes back to the app.
    await synchronise(queryClient);
    if (!socket.connected) socket.connect();
  },
  /** The whole chat, as somebody sees it who scrolls up to its beginning. */
  read: async () => {
    let pages = history.getCurrentResult();
    while (pages.hasNextPage && !pages.isFetchNextPageError) pages = await history.fetchNextPage();
    return thread().map(({ id, content, status }) => ({ id, content, status }));
  },
};

export type Orders = typeof orders;

parentPort?.on('message', async ({ name, given, answerTo }: Order) => {
  answerTo.postMessage(await orders[name](given as never));
  answerTo.close();
});
parentPort?.postMessage('ready');
