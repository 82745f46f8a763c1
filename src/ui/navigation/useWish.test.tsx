import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ComponentProps, ReactNode } from 'react';
import { enregistrerModaleOuverte } from '#/core/bannerBus';
import { PartieEnVue } from '#/design/motion/useAuPremierPlan';
import { useWaitingWish, useWish } from './useWish';

async function wishOnAPage() {
  const blurred = new Set<() => void>();
  const screen = {
    addListener: (_event: string, tell: () => void) => {
      blurred.add(tell);
      return () => blurred.delete(tell);
    },
  } as unknown as ComponentProps<typeof NavigationContext>['value'];
  let isInView = true;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext value={screen}>
      <PartieEnVue value={isInView}>{children}</PartieEnVue>
    </NavigationContext>
  );
  const end = jest.fn();
  const { result, rerender } = await renderHook(
    () => {
      useWaitingWish(true, end);
      return useWish();
    },
    { wrapper },
  );
  const wish = result.current();
  const hide = () => {
    isInView = false;
    return rerender(undefined);
  };
  const blur = () =>
    act(async () => {
      for (const tell of [...blurred]) tell();
    });
  return { wish, end, hide, blur };
}

test.each([
  ['another page comes in front', ({ blur }) => blur()],
  ['another part of the screen comes in front', ({ hide }) => hide()],
  ['a window opens over it', () => act(async () => enregistrerModaleOuverte()())],
] as [string, (page: Awaited<ReturnType<typeof wishOnAPage>>) => Promise<unknown>][])(
  'a wish lasts until %s',
  async (_name, leave) => {
    const page = await wishOnAPage();
    expect([page.wish.aborted, page.end.mock.calls.length]).toEqual([false, 0]);
    await leave(page);
    expect([page.wish.aborted, page.end.mock.calls.length]).toEqual([true, 1]);
  },
);
