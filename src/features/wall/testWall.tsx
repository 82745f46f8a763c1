import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { purgerEtatsDeSession } from '#/core/session/purge';
import { memberOf, newClient } from '#/core/session/testMember';
import { toast } from '#/core/toast';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { AuthContext, type AuthContextValue } from '#/features/auth/useAuth';
import '#/i18n/i18n';
import { GARDE_DE_PAGE_MS } from '#/ui/sheets/useGardeDePage';

// The wall for tests: everything above the network is the app's own.

type Answer = GivenAnswer | Promise<GivenAnswer>;

/** How the server answers, by route: one after the other, and the last from then on. Anything else is a 404. */
export const answers = new Map<string, Answer[]>();
/** What moved ZUV, or tried to. */
export const sent: { route: string; body: unknown; key: unknown }[] = [];
export const toasts: string[] = [];

answerRequests(({ method = '', url, data, headers }) => {
  const route = `${method.toUpperCase()} ${url}`;
  if (method !== 'get') sent.push({ route, body: data && JSON.parse(data), key: headers.get('X-Idempotency-Key') });
  const given = answers.get(route) ?? [];
  return (given.length > 1 ? given.shift() : given[0]) ?? { status: 404 };
});
toast.subscribe(({ message }) => toasts.push(message));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  purgerEtatsDeSession();
  answers.clear();
  sent.length = 0;
  toasts.length = 0;
});

export const refusal = (error: string): GivenAnswer => ({ status: 409, body: { error } });
export const LOST: GivenAnswer = { status: 500 };

export const settle = (ms = 10) => act(() => jest.advanceTimersByTimeAsync(ms));
/** Until a sheet has come or gone, and takes presses. */
export async function rest() {
  await settle();
  await settle(GARDE_DE_PAGE_MS);
}

export async function press(testID: string) {
  await fireEvent.press(screen.getByTestId(testID));
  await settle();
}

/** Brings the sheet up that is shown: nothing measures it here. */
export async function raiseSheet() {
  const measured = { nativeEvent: { layout: { x: 0, y: 0, width: 360, height: 600 } } };
  const root = screen.getByTestId('feuille-racine');
  await fireEvent(root, 'layout', measured);
  await fireEvent(root.parent as never, 'show');
  await fireEvent(screen.getByTestId('feuille-glissade'), 'layout', measured);
  await rest();
}

/** Enters an amount on the ruler that is shown. */
export async function typeAmount(zuv: number) {
  await settle(GARDE_DE_PAGE_MS);
  await press('reglette-saisir');
  await fireEvent.changeText(screen.getByTestId('reglette-champ'), String(zuv));
  await press('reglette-ok');
}

const RIGHTS = { wall_read: true, wall_accept: true, wall_create: true, wall_share: true };

export async function showOnWall(element: ReactElement, rights: Partial<typeof RIGHTS> = {}) {
  const client = newClient();
  const user = { id: 'me', username: 'noor', featureFlags: { ...RIGHTS, ...rights } };
  client.setQueryData(queryKeys.auth.me, user);
  const Member = memberOf(client);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Member>
      <AuthContext value={{ user } as AuthContextValue}>
        <ThemeProvider>{children}</ThemeProvider>
      </AuthContext>
    </Member>
  );
  const { rerender } = await render(element, { wrapper });
  await rest();
  const show = async (next: ReactElement) => {
    await rerender(next);
    await rest();
  };
  return { client, show };
}
