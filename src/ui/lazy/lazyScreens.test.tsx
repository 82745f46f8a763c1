import { act, render, screen } from '@testing-library/react-native';
import { Profiler } from 'react';
import { Text } from 'react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { lazyWithPreload } from './lazyWithPreload';
import { withSuspense } from './withSuspense';

const Page = ({ name }: { name: string }) => <Text>{name}</Text>;

test('a screen shows its shape until its code is there, and loads it once', async () => {
  let arrive = (_: { default: typeof Page }) => {};
  const load = jest.fn(
    () =>
      new Promise<{ default: typeof Page }>((resolve) => {
        arrive = resolve;
      }),
  );
  const LazyPage = withSuspense(lazyWithPreload(load, 'default'), 'detail');
  expect(load).not.toHaveBeenCalled();
  LazyPage.preload();

  const { rerender } = await render(<LazyPage name="Boutique" />, { wrapper: ThemeProvider });
  expect(screen.getByTestId('lazy-screen-fallback-detail', { includeHiddenElements: true })).toBeTruthy();
  // A screen reader hears nothing of it.
  expect(screen.queryByTestId('lazy-screen-fallback-detail')).toBeNull();

  await act(async () => arrive({ default: Page }));
  expect(screen.getByText('Boutique')).toBeTruthy();

  LazyPage.preload();
  await rerender(<LazyPage name="Encore" />);
  expect(screen.getByText('Encore')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(1);
});

test('a screen whose code has come shows no shape', async () => {
  const LazyPage = withSuspense(lazyWithPreload(async () => ({ Page }), 'Page'));
  await act(async () => LazyPage.preload());
  const drawn: boolean[] = [];
  const note = () => drawn.push(true);
  await render(
    <Profiler id="page" onRender={note}>
      <LazyPage name="Boutique" />
    </Profiler>,
  );
  expect(screen.getByText('Boutique')).toBeTruthy();
  expect(drawn).toHaveLength(1);
});
