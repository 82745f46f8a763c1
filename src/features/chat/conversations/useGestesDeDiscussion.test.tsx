import { renderHook, waitFor } from '@testing-library/react-native';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { nouvelleSession } from '#/core/session/generation';
import { memberOf, newClient } from '#/core/session/testMember';
import { toast } from '#/core/toast';
import { i18n } from '#/i18n/i18n';
import { useGestesDeDiscussion } from './useGestesDeDiscussion';

const { all } = queryKeys.conversations;
const REFUSAL = { status: 400, body: { code: 'conversation_pin_limit' } };
const BREAKDOWN = { status: 500 };
const chat = { id: 'a', unreadCount: 2, isPinned: false };

async function start(rows: object[]) {
  const client = newClient();
  client.setQueryData(all, rows);
  const waiting: ((answer: GivenAnswer) => void)[] = [];
  answerRequests(() => new Promise((answer) => waiting.push(answer)));
  const told: string[] = [];
  toast.subscribe(({ message }) => told.push(message));
  const { result } = await renderHook(useGestesDeDiscussion, { wrapper: memberOf(client) });
  return { gestes: result.current, shown: () => client.getQueryData(all), waiting, told };
}

it.each<[string, (gestes: ReturnType<typeof useGestesDeDiscussion>) => void, object[], GivenAnswer?]>([
  ['reading', (gestes) => gestes.marquerDmLu(chat), [{ ...chat, unreadCount: 0 }]],
  ['pinning', (gestes) => gestes.epinglerDm(chat, true), [{ ...chat, isPinned: true }]],
  ['hiding', (gestes) => gestes.masquerDm(chat), []],
  ['hiding, on a server that fails,', (gestes) => gestes.masquerDm(chat), [], BREAKDOWN],
])('%s shows at once, and is taken back with a word when refused', async (_name, act, meanwhile, failure = REFUSAL) => {
  const { gestes, shown, waiting, told } = await start([chat]);
  act(gestes);
  await waitFor(() => expect(waiting).toHaveLength(1));
  expect(shown()).toEqual(meanwhile);
  waiting[0]?.(failure);
  await waitFor(() => expect(shown()).toEqual([chat]));
  expect(told).toHaveLength(1);
});

it('refuses a fourth pin', async () => {
  const { gestes, told } = await start([chat, ...['b', 'c', 'd'].map((id) => ({ id, isPinned: true }))]);
  gestes.epinglerDm(chat, true);
  expect(told).toEqual([i18n.t('social.menuDiscussion.limiteEpingles')]);
});

it('says nothing to the next member of what the last one did', async () => {
  const { gestes, waiting, told } = await start([chat]);
  gestes.masquerDm(chat);
  await waitFor(() => expect(waiting).toHaveLength(1));
  nouvelleSession();
  gestes.basculerSilenceDm(chat);
  await waitFor(() => expect(waiting).toHaveLength(2));
  waiting[0]?.({});
  waiting[1]?.({ body: { muted: true } });
  await waitFor(() => expect(told).toEqual([i18n.t('conversationSettings.muteOn')]));
});
