import { useMutation } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { numberOf } from '#/core/api/servedRows';
import { sendAccountDeletionCode } from '#/features/settings/account/accountApi';

/** In seconds: how long the last code still holds, and how long until another may be asked for. */
const NO_CODE = { expiry: 0, resend: 0 };

const aSecondLater = (left: typeof NO_CODE) =>
  left.expiry || left.resend ? { expiry: Math.max(0, left.expiry - 1), resend: Math.max(0, left.resend - 1) } : left;

/** The code that is sent by e-mail. Its two counters run only while `isCounting`. */
export function useDeletionCode(isCounting: boolean, onFailure: (failure: unknown) => void) {
  const [left, setLeft] = useState(NO_CODE);
  const { mutate, isPending, isSuccess } = useMutation({
    mutationFn: sendAccountDeletionCode,
    onSuccess: (answer) =>
      setLeft({ expiry: numberOf(answer?.expiresInSec) ?? 0, resend: numberOf(answer?.resendCooldownSec) ?? 0 }),
    onError: onFailure,
  });
  useEffect(() => {
    if (!isCounting) return;
    const timer = setInterval(() => setLeft(aSecondLater), 1000);
    return () => clearInterval(timer);
  }, [isCounting]);
  return { ...left, isSending: isPending, isSent: isSuccess, send: () => mutate(), forget: () => setLeft(NO_CODE) };
}
