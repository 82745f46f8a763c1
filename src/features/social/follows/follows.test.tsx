import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { nouvelleSession } from '#/core/session/generation';
import { later, memberOf, newClient } from '#/core/session/testMember';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { useDiscoverRailPages } from '#/features/social/discovery/discoveryQueries';
import { noteTouch } from '#/ui/touch/tapRun';
import '#/i18n/i18n';
import { FollowListItem } from './FollowListItem';
import { useFollow, useUnfollow } from './followChanges';
import { suiviAffiche, useJournalDesSuivis } from './followJournal';

const { status, counts, journal } = queryKeys.follow;
const REFUSED = { status: 400 };

beforeAll(() => jest.spyOn(console, 'log').mockImplementation());

async function setUp() {
  const client = newClient();
  const server = later<GivenAnswer>();
  answerRequests(() => server.answer);
  client.setQueryData(counts('awa'), { followersCount: 0, followingCount: 9 });
  client.setQueryData(counts('me'), { followersCount: 5, followingCount: 2 });
  const { result } = await renderHook(
    () => ({ follow: useFollow(), unfollow: useUnfollow(), journal: useJournalDesSuivis() }),
    { wrapper: memberOf(client) },
  );
  const shown = (served: boolean) => suiviAffiche({ id: 'awa', isFollowing: served }, result.current.journal);
  const figures = () => [client.getQueryData(counts('awa')), client.getQueryData(counts('me'))];
  return { client, server, result, shown, figures };
}

test('a follow shows everywhere before its answer, and nowhere after its failure', async () => {
  const { client, server, result, shown, figures } = await setUp();
  const before = figures();
  await act(async () => result.current.follow.mutate('awa'));
  await waitFor(() => expect(shown(false)).toBe(true));
  expect(client.getQueryData(status('awa'))).toEqual({ isFollowing: true, isFollowedBy: false });
  expect(figures()).toMatchObject([{ followersCount: 1 }, { followingCount: 3 }]);

  await server.arrive(REFUSED);
  await waitFor(() => expect(shown(false)).toBe(false));
  expect(client.getQueryData(status('awa'))).toBeUndefined();
  expect(figures()).toEqual(before);
});

test('an unfollow wins over an older list, also after a follow that fails', async () => {
  const { client, server, result, shown, figures } = await setUp();
  await server.arrive({});
  await act(() => result.current.unfollow.mutateAsync('awa'));
  expect(figures()).toMatchObject([{ followersCount: 0 }, { followingCount: 1 }]);
  answerRequests(() => REFUSED);
  await act(() => result.current.follow.mutateAsync('awa').catch(() => {}));
  expect(shown(true)).toBe(false);
  expect(client.getQueryData(status('awa'))).toMatchObject({ isFollowing: false });
});

test("a failure that comes after a sign-out writes nothing into the next member's cache", async () => {
  const { client, server, result, shown } = await setUp();
  await act(async () => result.current.follow.mutate('awa'));
  await waitFor(() => expect(shown(false)).toBe(true));
  nouvelleSession();
  await act(async () => client.removeQueries());
  await server.arrive(REFUSED);
  expect(client.getQueryData(journal)).toBeUndefined();
});

test("a rail's next page starts before those who were just followed", async () => {
  const offsets: number[] = [];
  answerRequests(({ params }) => {
    if (params) offsets.push(params.offset);
    return {
      body: [
        { id: 'awa', username: 'awa' },
        { id: 'malo', username: 'malo' },
      ],
    };
  });
  const { result } = await renderHook(() => ({ rail: useDiscoverRailPages('suggested', 2), follow: useFollow() }), {
    wrapper: memberOf(newClient()),
  });
  await waitFor(() => expect(result.current.rail.hasNextPage).toBe(true));
  await act(async () => result.current.follow.mutate('awa'));
  await waitFor(() => expect(result.current.follow.isPending).toBe(false));
  await act(() => result.current.rail.fetchNextPage());
  await waitFor(() => expect(result.current.rail.hasNextPage).toBe(false));
  expect(offsets).toEqual([0, 1]);
});

test('the second half of a double tap on "Follow" does not ask whether to unfollow', async () => {
  let isFollowing = false;
  answerRequests(({ method }) => {
    isFollowing ||= method !== 'get';
    return { body: { isFollowing } };
  });
  const ask = jest.fn();
  const user = { id: 'awa', username: 'awa', isFollowing: false };
  await render(
    <ThemeProvider>
      <FollowListItem nePlusSuivreEnCours={false} onNePlusSuivre={ask} onPress={() => {}} premiere user={user} />
    </ThemeProvider>,
    { wrapper: memberOf(newClient()) },
  );
  const press = (at: number) => {
    noteTouch(9, 9, at);
    return fireEvent.press(screen.getByTestId('abonne-suivre-awa'));
  };
  await press(1000);
  await waitFor(() => expect(screen.getByTestId('abonne-suivre-awa')).toBeEnabled());
  await screen.findByText('Suivi');
  await press(1100);
  expect(ask).not.toHaveBeenCalled();
  await press(2000);
  expect(ask).toHaveBeenCalledWith(user);
});
