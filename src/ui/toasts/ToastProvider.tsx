import { type ReactNode, useEffect, useState } from 'react';
import { useStore } from '#/core/createStore';
import { auFinDeSession } from '#/core/session/purge';
import { toast } from '#/core/toast';
import { ListeToasts } from './ListeToasts';
import { creerHoteDeToasts, type HoteDeToasts } from './toastHost';
import { ToastContext } from './useToast';

/** Shows what is sent on the toast bus, over every screen below it. */
export function ToastProvider({ children }: { children?: ReactNode }) {
  const [hote] = useState(creerHoteDeToasts);
  useEffect(() => toast.subscribe(({ message, type, ...options }) => hote.showToast(message, type, options)), [hote]);
  useEffect(() => auFinDeSession(hote.retirerActions), [hote]);
  useEffect(() => hote.suivreAbsences(), [hote]);
  return (
    <ToastContext value={hote}>
      {children}
      <ListeRacine hote={hote} />
    </ToastContext>
  );
}

/** A modal window covers this list: while one draws the toasts, it draws none. */
function ListeRacine({ hote }: { hote: HoteDeToasts }) {
  const toasts = useStore(hote.toasts);
  return useStore(hote.hotesModaux) === 0 ? <ListeToasts onHide={hote.hideToast} toasts={toasts} /> : null;
}
