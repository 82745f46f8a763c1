import { createContext, use } from 'react';
import { useStore } from '#/core/createStore';
import type { HoteDeToasts } from './toastHost';

export const ToastContext = createContext<HoteDeToasts | null>(null);

export function useToast() {
  const hote = use(ToastContext);
  if (!hote) throw new Error('useToast must be used within ToastProvider');
  const { showToast, hideToast, enregistrerHoteModale } = hote;
  return { showToast, hideToast, enregistrerHoteModale, toasts: useStore(hote.toasts) };
}
