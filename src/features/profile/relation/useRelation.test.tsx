import { act, renderHook, waitFor } from '@testing-library/react-native';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { purgerEtatsDeSession } from '#/core/session/purge';
import { later, memberOf, newClient } from '#/core/session/testMember';
import { toast } from '#/core/toast';
import { etatDErreurDuProfil } from '#/features/members/profileErrors';
import { usePublicProfile } from '#/features/members/publicProfile';
import { useRelation } from './useRelation';

beforeEach(() => jest.spyOn(console, 'log').mockImplementation());
// What is under way in one test would show in the next.
afterEach(purgerEtatsDeSession);

function useProfile(id: string) {
  const { data, error } = usePublicProfile(id);
  return { data, error, ...useRelation(data ?? { id }) };
}

function render() {
  const client = newClient();
  client.setDefaultOptions({ queries: { retryDelay: 0 }, mutations: { gcTime: 0 } });
  return renderHook(useProfile, { initialProps: 'awa', wrapper: memberOf(client) });
}

/** The profile is served once: whatever is shown afterwards, no later reading has put it right. */
async function open(relation: object, change: () => GivenAnswer | Promise<GivenAnswer>) {
  const sent: string[] = [];
  let isServed = false;
  answerRequests(({ method, url, data }) => {
    if (method !== 'get') {
      sent.push([method, url, data].filter(Boolean).join(' '));
      return change();
    }
    if (isServed) return { status: 404 };
    isServed = true;
    return { body: { id: 'awa', username: 'awa', ...relation } };
  });
  const hook = await render();
  await waitFor(() => expect(hook.result.current.data).toBeDefined());
  return { ...hook, sent };
}

const GESTURES = [
  ['NONE', 'actionDeRelation', 'PENDING_SENT', 'post /social/friends/request {"friendId":"awa"}'],
  ['PENDING_SENT', 'actionDeRelation', 'NONE', 'delete /social/friends/request/r1'],
  ['PENDING_RECEIVED', 'actionDeRelation', 'FRIENDS', 'post /social/friends/request/r1/respond {"action":"ACCEPT"}'],
  ['PENDING_RECEIVED', 'refuser', 'NONE', 'post /social/friends/request/r1/respond {"action":"DECLINE"}'],
] as const;

describe.each([200, 400])('answered with %i', (status) => {
  test.each(GESTURES)(
    'from %s, %s shows %s at once, is sent once, and stays only if it is done',
    async (from, gesture, to, request) => {
      const answer = later<GivenAnswer>();
      const { result, sent } = await open({ friendshipStatus: from, friendshipId: 'r1' }, () => answer.answer);
      await act(async () => result.current[gesture]());
      await act(async () => result.current.actionDeRelation());
      expect(result.current).toMatchObject({ statut: to, enCours: true });
      await answer.arrive({ status });
      await waitFor(() => expect(result.current.enCours).toBe(false));
      expect(result.current.statut).toBe(status === 200 ? to : from);
      expect(sent).toEqual([request]);
    },
  );
});

test('a request without an id is not answered, and the member is told', async () => {
  const tell = jest.spyOn(toast, 'outcome');
  const { result, sent } = await open({ friendshipStatus: 'PENDING_RECEIVED' }, () => ({}));
  await act(async () => result.current.actionDeRelation());
  expect([result.current.statut, sent, tell.mock.calls.length]).toEqual(['PENDING_RECEIVED', [], 1]);
});

test('the member who was shown never stands in for the next one', async () => {
  const { result, rerender } = await open({ isFriend: true }, () => ({}));
  answerRequests(() => later<GivenAnswer>().answer);
  await rerender('malo');
  expect(result.current.data).toBeUndefined();
});

test.each([
  [404, 'introuvable', 1],
  [422, 'introuvable', 1],
  [410, 'indisponible', 1],
  [409, 'reseau', 2],
])('a profile refused with %i is "%s" after %i request(s)', async (status, state, requests) => {
  const refuse = jest.fn(() => ({ status }));
  answerRequests(refuse);
  const { result } = await render();
  await waitFor(() => expect(result.current.error).not.toBeNull());
  expect([etatDErreurDuProfil(result.current.error), refuse.mock.calls.length]).toEqual([state, requests]);
});
