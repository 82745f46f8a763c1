import { useState } from 'react';
import { numberOf } from '#/core/api/servedRows';
import { useCompteARebours } from '#/core/useCompteARebours';
import { useWrite } from '#/core/write/useWrite';
import { sendAccountDeletionCode } from '#/features/members/accountApi';
import type { ConfirmationCodeAnswer } from '#/features/members/accountRecords';

/** The code that is sent by e-mail: how many seconds it still holds, and how many until another may be asked for. */
export function useDeletionCode(onFailure: (failure: unknown) => void) {
  const [expiry, setExpiry] = useCompteARebours();
  const [resend, setResend] = useCompteARebours();
  const start = (expiresIn: number, resendIn: number) => {
    setExpiry(expiresIn);
    setResend(resendIn);
  };
  const [isSent, setSent] = useState(false);
  const { mutate, isPending: isSending } = useWrite({ mutationFn: () => sendAccountDeletionCode(), refusal: null });
  const onSuccess = (answer?: Partial<ConfirmationCodeAnswer>) => {
    setSent(true);
    start(numberOf(answer?.expiresInSec) ?? 0, numberOf(answer?.resendCooldownSec) ?? 0);
  };
  const send = () => {
    setSent(false);
    mutate(undefined, { onSuccess, onError: onFailure });
  };
  return { expiry, resend, isSending, isSent, send, forget: () => start(0, 0) };
}
