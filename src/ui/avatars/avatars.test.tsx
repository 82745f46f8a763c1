import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { AvatarR } from './AvatarR';
import { PileAvatars } from './PileAvatars';

const hidden = { includeHiddenElements: true };

test('a photo that cannot be loaded leaves the member their own drawing, in the same ring', async () => {
  jest.useFakeTimers();
  await render(
    <ThemeProvider>
      <AvatarR anneau="red" identifiant="abc" photoUrl="https://pictures.test/a.jpg" pseudo=" awa" taille={36} />
    </ThemeProvider>,
  );
  expect(screen.getByLabelText(' awa')).toBeTruthy();
  expect(screen.queryByText('A', hidden)).toBeNull();
  for (const delay of [1500, 5000, 0]) {
    const photo = screen.container.queryAll(({ props }) => 'recyclingKey' in props)[0];
    if (photo) await fireEvent(photo, 'error', { nativeEvent: { error: '404' } });
    await act(() => jest.advanceTimersByTime(delay));
  }
  expect(screen.getByText('A', hidden)).toBeTruthy();
  const { style } = screen.getByLabelText(' awa').props;
  expect(StyleSheet.flatten(style)).toMatchObject({ width: 40, borderRadius: 20, borderColor: 'red' });
  jest.useRealTimers();
});

test('a pile shows the first three, each over the edge of the one before', async () => {
  const joueurs = ['a', 'b', 'c', 'd', 'e'].map((id) => ({ id, pseudo: id }));
  await render(
    <ThemeProvider>
      <PileAvatars joueurs={joueurs} />
    </ThemeProvider>,
  );
  const avatars = screen.getAllByLabelText(/./, hidden);
  expect(avatars).toHaveLength(3);
  expect(avatars.map(({ props }) => StyleSheet.flatten(props.style)?.marginLeft)).toEqual([undefined, -7, -7]);
});
