import { type ToastMessage, ToastService } from './toast';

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
