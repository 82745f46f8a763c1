import { fireEvent, render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import '#/i18n/i18n';
import { AvatarImage } from '#/ui/images/AvatarImage';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { CapturedCard } from './CapturedCard';

test('a photo on a card can be captured, and tells when it is there', async () => {
  const loaded = jest.fn();
  const photos = (
    <>
      <OptimizedImage onLoad={loaded} size={40} testID="photo" uri="https://photos.example/a.jpg" />
      <AvatarImage size={40} source="https://photos.example/b.jpg" />
    </>
  );
  await render(
    <ThemeProvider>
      <CapturedCard>{photos}</CapturedCard>
    </ThemeProvider>,
  );
  expect(JSON.stringify(screen.toJSON())).not.toContain('ExpoImage');
  await fireEvent(screen.getByTestId('photo'), 'load', { nativeEvent: { source: { width: 40, height: 40 } } });
  expect(loaded).toHaveBeenCalledTimes(1);
  await screen.rerender(<ThemeProvider>{photos}</ThemeProvider>);
  expect(JSON.stringify(screen.toJSON())).toContain('ExpoImage');
});
