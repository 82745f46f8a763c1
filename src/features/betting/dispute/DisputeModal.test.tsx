import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { memberOf, newClient } from '#/core/session/testMember';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { answers } from '#/features/events/testServer';
import { i18n } from '#/i18n/i18n';
import { DisputeModal, formatTempsRestant } from './DisputeModal';
import { useContester } from './useContester';

const NOW = Date.parse('2026-07-10T12:00:00Z');
const resolvedAgo = (ms: number) => new Date(NOW - ms).toISOString();
const REASON = 'Le but était hors-jeu';

const onClose = jest.fn();
const onSubmit = jest.fn();

const sheet = (props?: Partial<ComponentProps<typeof DisputeModal>>) => (
  <ThemeProvider>
    <DisputeModal
      eventTitle="La finale"
      onClose={onClose}
      onSubmit={onSubmit}
      resolvedAt={resolvedAgo(60_000)}
      visible
      {...props}
    />
  </ThemeProvider>
);
const Host = ({ visible, eventId }: { visible: boolean; eventId: string }) =>
  sheet({ visible, eventId, onSubmit: useContester(eventId) });
const type = (field: 'motif' | 'preuve', text: string) =>
  fireEvent.changeText(screen.getByTestId(`contestation-${field}`), text);
const send = () => fireEvent.press(screen.getByTestId('contestation-envoyer'));

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  jest.clearAllMocks();
});

test('a reason of twenty characters goes out without what surrounds it', async () => {
  onSubmit.mockResolvedValue({});
  await render(sheet());
  await type('motif', ` ${REASON.slice(0, 19)}  `);
  await send();
  expect(onSubmit).not.toHaveBeenCalled();
  await type('motif', ` ${REASON} `);
  await type('preuve', '  ');
  await send();
  expect(onSubmit).toHaveBeenCalledWith(REASON, undefined);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a failure leaves everything as it was written', async () => {
  onSubmit.mockRejectedValueOnce(new Error('Déjà contesté')).mockRejectedValueOnce('?');
  await render(sheet());
  await type('motif', REASON);
  await send();
  expect(screen.getByText('Déjà contesté')).toBeOnTheScreen();
  expect(screen.getByTestId('contestation-motif')).toHaveProp('value', REASON);
  await send();
  expect(screen.getByText(i18n.t('errors.generic'))).toBeOnTheScreen();
  expect(onClose).not.toHaveBeenCalled();
  // It comes back with the next opening: there is nothing to ask.
  await fireEvent.press(screen.getByTestId('contestation-annuler'));
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('the last second closes the form', async () => {
  await render(sheet({ resolvedAt: resolvedAgo(7_199_000) }));
  await type('motif', REASON);
  expect(screen.getByText('00:00:01')).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByText(i18n.t('dispute.expired'))).toBeOnTheScreen();
  await send();
  expect(onSubmit).not.toHaveBeenCalled();
});

test('the late answer of a closed sheet leaves the next one open', async () => {
  let answer = (_: unknown) => {};
  onSubmit.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const { rerender } = await render(sheet());
  await type('motif', REASON);
  await send();
  await rerender(sheet({ visible: false }));
  await rerender(sheet());
  await act(async () => answer({}));
  expect(onClose).not.toHaveBeenCalled();
});

test('words that would be lost are asked about before the sheet goes', async () => {
  await render(sheet());
  await type('motif', REASON);
  await fireEvent.press(screen.getByTestId('contestation-annuler'));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(onClose).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText(i18n.t('common.continue')));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByTestId('contestation-motif')).toHaveProp('value', REASON);
  await type('motif', ' ');
  await fireEvent.press(screen.getByTestId('contestation-annuler'));
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('what is refused once the sheet has gone stands in the next one for that event', async () => {
  answers.set('/events/e1/dispute', () => new Promise((answer) => setTimeout(answer, 3000, 409)));
  const { rerender } = await render(<Host eventId="e1" visible />, { wrapper: memberOf(newClient()) });
  await type('motif', REASON);
  await type('preuve', 'https://a.fr');
  await send();
  await rerender(<Host eventId="e1" visible={false} />);
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  await rerender(<Host eventId="e2" visible />);
  expect(screen.getByTestId('contestation-motif')).toHaveProp('value', '');
  // The page is left, and has its sheet from the start: closed.
  await rerender(<Host eventId="e1" key="later" visible={false} />);
  await rerender(<Host eventId="e1" key="later" visible />);
  expect(screen.getByTestId('contestation-motif')).toHaveProp('value', REASON);
  expect(screen.getByTestId('contestation-preuve')).toHaveProp('value', 'https://a.fr');
});

test.each([
  [7_200_000, '02:00:00'],
  [3_599_999, '00:59:59'],
  [-1, '00:00:00'],
  [360_000_000, '100:00:00'],
])('%i ms read %s', (ms, text) => {
  expect(formatTempsRestant(ms)).toBe(text);
});
