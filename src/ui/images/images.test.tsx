import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { IMAGE_CDN_HOST } from '#/core/environment';
import '#/i18n/i18n';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { setNetwork } from '#/platform/reachability/fake';
import { AvatarImage } from './AvatarImage';
import { EventBanner } from './EventBanner';
import { OptimizedImage } from './OptimizedImage';

const photo = `https://${IMAGE_CDN_HOST}/demo/image/upload/v1/a.jpg`;
const themed = (children: ReactNode) => <ThemeProvider>{children}</ThemeProvider>;
const show = (children: ReactNode) => render(themed(children));
const shown = (name: string) => screen.getByTestId(name).props;
const addressOf = (name: string) => shown(name).source?.[0]?.uri;
const fail = (view: ReturnType<typeof screen.getByTestId>) =>
  fireEvent(view, 'error', { nativeEvent: { error: 'HTTP 404' } });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a picture is tried three times, then gives its place up', async () => {
  const onError = jest.fn();
  const picture = (uri: string) => (
    <OptimizedImage onError={onError} siIntrouvable={<Text>nothing</Text>} size={40} testID="photo" uri={uri} />
  );
  await show(picture(photo));
  for (const delay of [1500, 5000]) {
    const view = screen.getByTestId('photo');
    await fail(view);
    await act(() => jest.advanceTimersByTime(delay - 1));
    expect(screen.getByTestId('photo')).toBe(view);
    await act(() => jest.advanceTimersByTime(1));
    expect(screen.getByTestId('photo')).not.toBe(view);
  }
  await fail(screen.getByTestId('photo'));
  expect(screen.getByText('nothing')).toBeTruthy();
  expect(onError).toHaveBeenCalledTimes(3);
  await screen.rerender(themed(picture(photo.replace('a.jpg', 'b.jpg'))));
  expect(screen.getByTestId('photo')).toBeTruthy();
});

test('a picture is asked for in the size of its place', async () => {
  await show(
    <>
      <OptimizedImage height={50} testID="box" uri={photo} width="100%" />
      <OptimizedImage decodeWidth={300} testID="styled" uri={photo} />
      <OptimizedImage fallback={photo} size={40} testID="fallback" uri={7 as unknown as string} />
    </>,
  );
  expect(addressOf('box')).toContain('/w_128,h_128,c_limit');
  expect(addressOf('styled')).toContain('/w_768,h_768,c_limit');
  expect(addressOf('fallback')).toContain('/v1/a.jpg');
});

test('without an address there is a disc, and no request', async () => {
  await show(<OptimizedImage size={40} testID="photo" />);
  expect(screen.queryByTestId('photo')).toBeNull();
  const mark = screen.getByText('?', { includeHiddenElements: true });
  expect(StyleSheet.flatten(mark.props.style)).toMatchObject({ fontSize: 16 });
});

test('a member whose photo is missing or lost has a disc with their initial', async () => {
  await show(<AvatarImage size={40} username=" élodie" />);
  expect(screen.getByText('É', { includeHiddenElements: true })).toBeTruthy();
  await screen.rerender(
    themed(<AvatarImage blurhash="LKO2" placeholder={photo} size={40} source={photo} username="Awa" />),
  );
  const view = () => screen.getByLabelText('Photo de profil\u202F: Awa');
  expect(view().props).toMatchObject({
    placeholder: [{ uri: 'blurhash:/LKO2' }],
    source: [{ uri: expect.stringContaining('w_96,h_96') }],
  });
  for (const delay of [1500, 5000, 0]) {
    await fail(view());
    await act(() => jest.advanceTimersByTime(delay));
  }
  expect(screen.getByText('A', { includeHiddenElements: true })).toBeTruthy();
  expect(view()).toBeTruthy();
});

test('a photo that was given up without a network is loaded again with it, as often as at first', async () => {
  await show(<OptimizedImage siIntrouvable={<Text>nothing</Text>} size={40} testID="photo" uri={photo} />);
  await act(() => setNetwork({ isConnected: false }));
  const giveUp = async () => {
    for (const delay of [1500, 5000, 0]) {
      await fail(screen.getByTestId('photo'));
      await act(() => jest.advanceTimersByTime(delay));
    }
    expect(screen.getByText('nothing')).toBeTruthy();
  };
  await giveUp();
  await act(() => setNetwork({ isConnected: true }));
  await giveUp();
});

test('a banner takes the next best of its pictures', async () => {
  const banner = (image?: object) =>
    themed(<EventBanner accessibilityLabel="Finale" image={image} variant="thumbnail" />);
  await render(banner({ thumbnail: '', card: null, original: photo }));
  expect(JSON.stringify(screen.toJSON())).toContain(photo);
  await screen.rerender(banner());
  expect(screen.getByLabelText('Finale').children).toHaveLength(0);
});
