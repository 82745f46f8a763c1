import { renderHook } from '@testing-library/react-native';
import { blocking } from '#/platform/screenCapture/fake';
import { useScreenProtect } from './useScreenProtect';

test('each screen holds captures back for itself, and only while it asks for it', async () => {
  const premier = await renderHook(({ active }: { active?: boolean }) => useScreenProtect(active), {
    initialProps: { active: true },
  });
  const second = await renderHook(() => useScreenProtect(true));
  await renderHook(() => useScreenProtect());
  expect(blocking.size).toBe(2);
  await premier.rerender({ active: false });
  expect(blocking.size).toBe(1);
  await second.unmount();
  expect(blocking.size).toBe(0);
});
