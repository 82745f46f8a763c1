import { AxiosError, AxiosHeaders } from 'axios';
import { avertirEchec, type ToastMessage, ToastService, toast } from './toast';

const shown: ToastMessage[] = [];
const unsubscribe = toast.subscribe((message) => shown.push(message));
beforeEach(() => {
  shown.length = 0;
});

test('an error offers to try again only where that can help', () => {
  const bus = new ToastService();
  const received: ToastMessage[] = [];
  bus.subscribe((message) => received.push(message));
  const onPress = () => {};
  const error = { type: 'server', message: 'Panne', retryable: true } as const;
  bus.apiError(error, onPress);
  bus.apiError(error);
  bus.apiError({ ...error, retryable: false }, onPress);
  const plain = { type: 'error', message: 'Panne', duration: 4000 };
  expect(received).toEqual([{ ...plain, action: { label: 'Réessayer', onPress } }, plain, plain]);
});

test.each([
  [403, "Tu n'as pas les droits pour cette action."],
  [429, 'Trop de requêtes. Patiente quelques secondes.'],
  [401, null],
  [500, null],
  [undefined, null],
])('a failure with status %s is told here: %s', (status, message) => {
  const config = { headers: new AxiosHeaders() };
  const response = status ? { status, data: {}, statusText: '', headers: {}, config } : undefined;
  expect(avertirEchec(new AxiosError('', 'ERR', config, {}, response))).toBe(message !== null);
  expect(shown.map((toasted) => toasted.message)).toEqual(message ? [message] : []);
});

test('a local error is told, and nobody hears after leaving', () => {
  avertirEchec(new Error('bug'));
  unsubscribe();
  unsubscribe();
  toast.success('Fait', 100);
  expect(shown).toEqual([{ type: 'error', message: 'Une erreur inattendue est survenue.', duration: 4000 }]);
});
