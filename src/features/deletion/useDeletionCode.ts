import { useMutation } from '@tanstack/react-query';
import { numberOf } from '#/core/api/servedRows';
import { useCompteARebours } from '#/features/auth/useCompteARebours';
import { sendAccountDeletionCode } from '#/features/members/accountApi';

/** The code that is sent by e-mail: how many seconds it still holds, and how many until another may be asked for. */
export function useDeletionCode(onFailure: (failure: unknown) => void) {
  const [expiry, setExpiry] = useCompteARebours();
  const [resend, setResend] = useCompteARebours();
  const start = (expiresIn: number, resendIn: number) => {
    setExpiry(expiresIn);
    setResend(resendIn);
  };
  const { mutate, isPending, isSuccess } = useMutation({
    mutationFn: sendAccountDeletionCode,
    onSuccess: (answer) => start(numberOf(answer?.expiresInSec) ?? 0, numberOf(answer?.resendCooldownSec) ?? 0),
    onError: onFailure,
  });
  return { expiry, resend, isSending: isPending, isSent: isSuccess, send: () => mutate(), forget: () => start(0, 0) };
}
