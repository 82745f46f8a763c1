import { type Ref, useImperativeHandle, useState } from 'react';

export interface PoigneeDePage {
  expand: () => void;
  /** Without telling the owner. */
  close: () => void;
}

/** A page that its owner shows by `visible`, or opens and closes by its handle when `visible` is left out. */
export function useOuverture(visible: boolean | undefined, onClose: () => void, ref: Ref<PoigneeDePage> | undefined) {
  const [ouverte, setOuverte] = useState(false);
  useImperativeHandle(ref, () => ({ expand: () => setOuverte(true), close: () => setOuverte(false) }), []);
  const fermer = () => {
    setOuverte(false);
    onClose();
  };
  return { montree: visible ?? ouverte, fermer };
}
