import { act, renderHook, waitFor } from '@testing-library/react-native';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { later, memberOf, newClient } from '#/core/session/testMember';
import { toast } from '#/core/toast';
import { relationsUnderWay } from '#/features/social/friends/relations';
import { useFriendActions } from './useFriendActions';

const RAIL = queryKeys.discover.railPages('suggested', 20);
const STRANGER = { id: 'awa', friendshipStatus: 'NONE' } as const;
const ASKING = { id: 'awa', friendshipStatus: 'PENDING_RECEIVED', friendshipId: 'f1' } as const;
const GESTURES = { send: [STRANGER, 'PENDING_SENT'], accept: [ASKING, 'FRIENDS'] } as const;

beforeAll(() => jest.spyOn(console, 'log').mockImplementation());

test.each([
  ['send', 'Une demande est déjà en attente.', 'NONE', false],
  ['send', 'Vous êtes déjà amis.', 'FRIENDS', false],
  ['send', 'Tu as déjà trop de demandes.', 'NONE', true],
  ['accept', 'Demande déjà acceptée.', 'FRIENDS', false],
  ['accept', 'Cette demande est introuvable.', 'PENDING_RECEIVED', true],
] as const)('%s, refused with "%s" while a later request is under way', async (gesture, message, after, isTold) => {
  const [member, meanwhile] = GESTURES[gesture];
  const server = later<GivenAnswer>();
  const told: string[] = [];
  const stop = toast.subscribe((shown) => told.push(shown.message));
  answerRequests(({ method, data }) => (method === 'get' || data.includes('malo') ? { body: [] } : server.answer));
  const client = newClient();
  client.setQueryData(RAIL, { pages: [[member]], pageParams: [0] });
  const listed = () => client.getQueryData<{ pages: [[typeof member]] }>(RAIL)?.pages[0][0] ?? member;
  const { result, unmount } = await renderHook(useFriendActions, { wrapper: memberOf(client) });

  await act(async () => result.current[gesture](member));
  await act(async () => result.current.send({ id: 'malo' }));
  expect(result.current.statusOf(member)).toBe(meanwhile);

  await server.arrive({ status: 409, body: { message } });
  await waitFor(() => expect(relationsUnderWay.read()).toEqual({}));
  expect(result.current.statusOf(listed())).toBe(after);
  expect(told).toEqual(isTold ? [message] : []);
  stop();
  await unmount();
});
