import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { SOMBRE_V2 } from '#/design/tokens/colors';
import { i18n } from '#/i18n/i18n';
import { stored } from '#/platform/keyValue/fake';
import { clearReports, reported } from '#/platform/monitoring/fake';
import { CrashBoundary } from './CrashBoundary';
import { CrashFallbackScreen } from './CrashFallbackScreen';

const page = { isBroken: true };

function Page() {
  if (page.isBroken) throw new Error('broken');
  return <Text>Home</Text>;
}

test('what nothing else caught is reported, told without any provider, and got over', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  clearReports();
  stored.set('@zebrolan_theme_mode', 'dark');
  await i18n.changeLanguage('en-GB');
  await render(
    <CrashBoundary fallback={(reset) => <CrashFallbackScreen resetError={reset} />}>
      <Page />
    </CrashBoundary>,
  );
  expect(reported.exceptions).toHaveLength(1);
  const title = screen.getByText('This screen ran into a problem');
  expect(StyleSheet.flatten(title.props.style).color).toBe(SOMBRE_V2.texte);

  const back = () => fireEvent.press(screen.getByText('Back to home'));
  await back();
  page.isBroken = false;
  await back();
  expect(screen.getByText('Home')).toBeTruthy();
  await i18n.changeLanguage('fr');
});
