import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { GivenAnswer } from '#/core/api/testAnswers';
import { queryClient } from '#/core/cache/queryClient';
import type { Routes } from '#/core/navigation/navigationRef';
import { type ToastMessage, toast } from '#/core/toast';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { answers, forgetEverything, press, sentTo, settle, type } from '#/features/auth/testGuest';
import { AuthContext, type AuthContextValue } from '#/features/auth/useAuth';
import { spoken } from '#/platform/accessibility/fake';
import { setNetwork } from '#/platform/reachability/fake';
import { TwoFactorSetupScreen } from './TwoFactorSetupScreen';

const Stack = createNativeStackNavigator<Routes>();
const Nothing = () => null;
const session = { isAuthenticated: true, user: { id: 'm1', username: 'noor' } } as AuthContextValue;

async function ouvrir() {
  const navigation = createNavigationContainerRef<Routes>();
  await render(
    <QueryClientProvider client={queryClient}>
      <ThemeProvider>
        <AuthContext value={session}>
          <NavigationContainer
            initialState={{ routes: [{ name: 'MainFlow' }, { name: 'TwoFactorSetup' }] }}
            ref={navigation}
          >
            <Stack.Navigator>
              <Stack.Screen component={Nothing} name="MainFlow" />
              <Stack.Screen component={TwoFactorSetupScreen} name="TwoFactorSetup" />
              <Stack.Screen component={Nothing} name="TwoFactorManage" />
            </Stack.Navigator>
          </NavigationContainer>
        </AuthContext>
      </ThemeProvider>
    </QueryClientProvider>,
  );
  await settle();
  const route = () => navigation.getCurrentRoute()?.name;
  return { navigation, route };
}

const repondre = (route: string, body: unknown, status = 200) => answers.set(route, { status, body });
const etape = (nom: string) => screen.queryByTestId(`2fa-etape-${nom}`);

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
  spoken.length = 0;
  repondre('GET /2fa/status', { enabled: false });
  repondre('POST /2fa/generate', { secret: 'ABCDEFGH', qrCode: 'data:image/png;base64,' });
});
afterEach(() => {
  setNetwork({ isConnected: true });
  jest.useRealTimers();
});

test('a member who has it on already gets to its page', async () => {
  repondre('GET /2fa/status', { enabled: true });
  const { route } = await ouvrir();
  expect(route()).toBe('TwoFactorManage');
});

test('without an answer the member can start all the same', async () => {
  repondre('GET /2fa/status', {}, 500);
  answers.set('POST /2fa/generate', 'cut');
  await ouvrir();
  await press('2fa-suite');
  expect(screen.getByTestId('2fa-erreur')).toHaveTextContent(/Pas de réponse du serveur/);
});

test('a wrong code empties the cells, and going back keeps the same key', async () => {
  repondre('POST /2fa/enable', { message: 'Code invalide.' }, 400);
  await ouvrir();
  expect(spoken).toEqual([]);
  await press('2fa-suite');
  expect(spoken).toEqual(['Étape 2 sur 5\u202F: Scanne le QR code']);
  await press('2fa-suite');
  await type('2fa-code-champ', '123 456');
  await settle();
  expect(screen.getByTestId('2fa-code-champ')).toHaveProp('value', '');
  expect(screen.getByTestId('2fa-erreur')).toHaveTextContent(/pas le bon/);

  await press('2fa-retour');
  await press('2fa-retour');
  await press('2fa-suite');
  expect(screen.getByTestId('2fa-cle')).toHaveTextContent('ABCD EFGH');
  expect(sentTo('/2fa/generate')).toHaveLength(1);
});

test('backup codes are not left by accident', async () => {
  repondre('POST /2fa/enable', { backupCodes: ['EE37A0D8'] });
  const { navigation, route } = await ouvrir();
  await press('2fa-suite');
  await press('2fa-suite');
  await type('2fa-code-champ', '123456');
  await settle();
  expect(screen.getByText('EE37 A0D8')).toBeOnTheScreen();

  const partir = () => act(async () => navigation.goBack());
  await partir();
  await fireEvent.press(screen.getByText('Rester'));
  expect(etape('codes')).toBeOnTheScreen();
  await partir();
  await fireEvent.press(screen.getByText('Quitter'));
  expect(route()).toBe('MainFlow');
});

test('who left while the code was checked is told that it is on', async () => {
  let accepter = (_reponse: GivenAnswer) => {};
  answers.set('POST /2fa/enable', new Promise<GivenAnswer>((resolve) => (accepter = resolve)));
  const dits: ToastMessage[] = [];
  const arreter = toast.subscribe((message) => dits.push(message));
  const { navigation, route } = await ouvrir();
  await press('2fa-suite');
  await press('2fa-suite');
  await type('2fa-code-champ', '123456');
  await act(async () => navigation.goBack());
  accepter({ body: { backupCodes: ['EE37A0D8'] } });
  await settle();
  expect(dits).toEqual([expect.objectContaining({ message: 'Double authentification activée' })]);
  expect(dits[0]?.action?.label).toBe('Mes codes');
  expect(route()).toBe('MainFlow');
  arreter();
});

test('nobody is asked to keep codes that did not come', async () => {
  repondre('POST /2fa/enable', { backupCodes: null });
  const { route } = await ouvrir();
  await press('2fa-suite');
  await press('2fa-suite');
  await type('2fa-code-champ', '482113');
  expect(route()).toBe('TwoFactorManage');
});

test('a second phone may have turned it on meanwhile', async () => {
  repondre('POST /2fa/enable', { message: 'La double authentification est déjà activée.' }, 400);
  const { route } = await ouvrir();
  await press('2fa-suite');
  await press('2fa-suite');
  await type('2fa-code-champ', '123456');
  await settle();
  expect(route()).toBe('TwoFactorManage');
});
