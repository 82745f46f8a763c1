import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import type { Routes } from '#/core/navigation/navigationRef';
import { answers, forgetEverything, settle } from '#/features/auth/testGuest';
import { renderForMember } from '#/features/auth/testMemberScreen';
import { CommentsSheet } from '#/features/feed/comments/CommentsSheet';
import { useCommentsSheet } from '#/features/feed/comments/useCommentsSheet';
import { aPost } from '#/features/feed/testPosts';
import { PostDetailScreen } from './PostDetailScreen';

const post = aPost('p', { content: 'Le lac' });
const Stack = createNativeStackNavigator<Pick<Routes, 'PostDetail'>>();

function List() {
  const { open } = useCommentsSheet();
  return (
    <>
      <Text onPress={() => open(post)}>Commenter</Text>
      <CommentsSheet initialCommentCount={post.commentCount} onClose={() => {}} postId="p" visible />
    </>
  );
}

async function show(screenOfPost: ComponentType) {
  await renderForMember(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen component={screenOfPost} initialParams={{ postId: 'p', post }} name="PostDetail" />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await settle(1000);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  forgetEverything();
});

test('a post that a list still shows says on its page that it was deleted', async () => {
  answers.set('GET /feed/posts/p', { status: 404 });
  await show(PostDetailScreen);
  expect(screen.getByTestId('post-detail-introuvable')).toBeOnTheScreen();
  expect(screen.queryByText('Le lac')).toBeNull();
});

test('the comments are counted again as their sheet opens', async () => {
  answers.set('GET /feed/posts/p', { body: { ...post, commentCount: 5 } });
  answers.set('GET /feed/posts/p/comments', { body: { comments: [], hasMore: false } });
  await show(List);
  expect(screen.getByTestId('commentaires-titre')).toHaveTextContent('Commentaires (0)');
  await fireEvent.press(screen.getByText('Commenter'));
  await settle(1000);
  expect(screen.getByTestId('commentaires-titre')).toHaveTextContent('Commentaires (5)');
});
