import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { StatusBar, StyleSheet, Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { PagePleineV2, type PagePleineV2Props } from './PagePleineV2';
import type { PoigneeDePage } from './useOuverture';
import { ZonePage } from './ZonePage';

const onClose = jest.fn();
const poignee = createRef<PoigneeDePage>();
const page = (props: Partial<PagePleineV2Props> = {}) => (
  <ThemeProvider>
    <PagePleineV2 onClose={onClose} ref={poignee} testID="page" titre="Ligues" {...props}>
      <Text>corps</Text>
    </PagePleineV2>
  </ThemeProvider>
);
const images = (nombre: number) => act(() => jest.advanceTimersByTimeAsync(16 * nombre));
const montree = () => screen.queryByText('corps') !== null;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('comes after the status bar, which goes back when the page starts to leave', async () => {
  const empiler = jest.spyOn(StatusBar, 'pushStackEntry');
  const depiler = jest.spyOn(StatusBar, 'popStackEntry');
  await render(page({ visible: true }));
  expect(empiler).toHaveBeenCalledWith(expect.objectContaining({ animated: false }));
  expect(montree()).toBe(false);
  await images(2);
  expect(montree()).toBe(true);
  depiler.mockClear();
  await screen.rerender(page({ visible: false }));
  expect(depiler).toHaveBeenCalled();
});

test('without an owner it opens and closes by its handle; only its button tells', async () => {
  await render(page());
  await images(3);
  expect(montree()).toBe(false);
  await act(async () => poignee.current?.expand());
  await images(3);
  expect(montree()).toBe(true);
  await act(async () => poignee.current?.close());
  await images(3);
  expect([montree(), onClose.mock.calls.length]).toEqual([false, 0]);

  await act(async () => poignee.current?.expand());
  await images(3);
  await fireEvent.press(screen.getByTestId('page-fermer'));
  await images(3);
  expect([montree(), onClose.mock.calls.length]).toEqual([false, 1]);
});

test.each([
  [{ padding: 10 }, 34, 26],
  [{ paddingVertical: 8, paddingTop: 4 }, 28, 24],
  [{ padding: '5%' as const }, 24, 16],
  [undefined, 24, 16],
])('a zone with %j also keeps clear of the phone’s bars', async (style, haut, bas) => {
  await render(
    <SafeAreaInsetsContext value={{ top: 24, bottom: 16, left: 0, right: 0 }}>
      <ZonePage style={style}>
        <Text>corps</Text>
      </ZonePage>
    </SafeAreaInsetsContext>,
  );
  expect(StyleSheet.flatten(screen.getByText('corps').parent?.props.style)).toMatchObject({
    paddingTop: haut,
    paddingBottom: bas,
  });
});
