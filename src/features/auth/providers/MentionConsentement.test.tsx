import { fireEvent, render, screen } from '@testing-library/react-native';
import { toast } from '#/core/toast';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { oublierVersionsPresentees, versionsPresentees } from '#/features/auth/legalVersions';
import { answers, forgetEverything, sentTo, settle } from '#/features/auth/testGuest';
import { i18n } from '#/i18n/i18n';
import { device, opened } from '#/platform/links/fake';
import { MentionConsentement } from './MentionConsentement';

const VERSIONS = { termsVersion: '3', privacyVersion: '2' };

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
  oublierVersionsPresentees();
  answers.set('GET /legal/current', { body: VERSIONS });
});
afterEach(() => jest.useRealTimers());

const montrer = async () => {
  await render(
    <ThemeProvider>
      <MentionConsentement />
      <MentionConsentement testID="autre" />
    </ThemeProvider>,
  );
  await settle();
};

const premier = (texte: string) => screen.getAllByText(texte)[0] as never;

test('showing it presents the versions, asked for once', async () => {
  await montrer();
  expect(sentTo('/legal/current')).toHaveLength(1);
  expect(versionsPresentees()).toEqual(VERSIONS);
});

test('each link opens its own page, in whatever order the sentence names them', async () => {
  const phrase = i18n.getResource('fr', 'translation', 'onboarding.emailSignupLegal');
  i18n.addResource('fr', 'translation', 'onboarding.emailSignupLegal', '{{privacy}} puis {{terms}}');
  await montrer();
  await fireEvent.press(premier('conditions'));
  await settle();
  await fireEvent.press(premier('politique de confidentialité'));
  await settle();
  expect(opened.map(({ address }) => address)).toEqual([
    expect.stringMatching(/\/legal\/cgu$/),
    expect.stringMatching(/\/legal\/confidentialite$/),
  ]);
  i18n.addResource('fr', 'translation', 'onboarding.emailSignupLegal', phrase);
});

test('a page that cannot be opened is named', async () => {
  const messages: string[] = [];
  toast.subscribe(({ message }) => messages.push(message));
  Object.assign(device, { browserFails: true, canOpen: false });
  await montrer();
  await fireEvent.press(premier('politique de confidentialité'));
  await settle();
  expect(messages).toEqual([expect.stringMatching(/: www\.zebrolan\.example\/legal\/confidentialite$/)]);
});
