import { fireEvent, render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { opened } from '#/platform/links/fake';
import { LinkifiedText, type LinkifiedTextProps } from './LinkifiedText';

const TEXTE = 'Bravo @awa.diop pour le #Ventoux : www.zuv.test.';
const montrer = (props?: LinkifiedTextProps) =>
  render(
    <ThemeProvider>
      <LinkifiedText {...props}>{TEXTE}</LinkifiedText>
    </ThemeProvider>,
  );
const toucher = (texte: string) => fireEvent.press(screen.getByText(texte));

test('each piece goes where it leads', async () => {
  const onMentionPress = jest.fn();
  const onHashtagPress = jest.fn();
  await montrer({ onMentionPress, onHashtagPress });
  await toucher('@awa.diop');
  await toucher('#Ventoux');
  await toucher('www.zuv.test');
  expect(onMentionPress).toHaveBeenCalledWith('awa.diop');
  expect(onHashtagPress).toHaveBeenCalledWith('Ventoux');
  expect(opened).toEqual([{ address: 'https://www.zuv.test', how: 'inApp' }]);
});

test('what nobody listens to is no link', async () => {
  await montrer();
  expect(screen.getAllByRole('link')).toHaveLength(1);
});
