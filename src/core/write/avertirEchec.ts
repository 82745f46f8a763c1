import { toast } from '#/core/toast';
import { failureText, saysNo } from './failures';

/** Tells the member what became of their press; `refused` where the server has said no. Answers whether it told. */
export function avertirEchec(failure: unknown, refused?: string): boolean {
  const message = failureText(failure, refused);
  if (message === null) return false;
  toast.emit({ type: saysNo(failure) ? 'error' : 'warning', message });
  return true;
}
