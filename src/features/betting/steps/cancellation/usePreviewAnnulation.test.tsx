import { act, renderHook } from '@testing-library/react-native';
import { answerRequests } from '#/core/api/testAnswers';
import { memberOf, newClient } from '#/core/session/testMember';
import { usePreviewAnnulation } from './usePreviewAnnulation';

test.each([-1500, 0, 1500])(
  'a phone that is %i ms ahead shows the penalty of the tier that has begun',
  async (ahead) => {
    jest.useFakeTimers({ now: Date.parse('2026-07-10T12:00:00Z') });
    const tier = Date.now() + 60_000;
    answerRequests(() => {
      const isBefore = Date.now() - ahead < tier;
      return {
        body: { canCancel: true, penalty: isBefore ? 5 : 10, nextTierAt: isBefore && new Date(tier).toISOString() },
      };
    });
    const { result } = await renderHook(() => usePreviewAnnulation('b1'), { wrapper: memberOf(newClient()) });
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(result.current.data).toMatchObject({ penalty: 5 });
    await act(() => jest.advanceTimersByTimeAsync(70_000));
    expect(result.current.data).toMatchObject({ penalty: 10 });
  },
);
