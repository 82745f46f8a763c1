import { use, useLayoutEffect } from 'react';
import { useStore } from '#/core/createStore';
import { ListeToasts } from './ListeToasts';
import type { HoteDeToasts } from './toastHost';
import { ToastContext } from './useToast';

/** Goes last into every modal window over which a toast may come. */
export function HoteToastsModale() {
  const hote = use(ToastContext);
  return hote && <ListeModale hote={hote} />;
}

function ListeModale({ hote }: { hote: HoteDeToasts }) {
  const toasts = useStore(hote.toasts);
  useLayoutEffect(() => hote.enregistrerHoteModale(), [hote]);
  return <ListeToasts onHide={hote.hideToast} toasts={toasts} />;
}
