import { useEffect, useState } from 'react';
import { DEGRADE_PAR_DEFAUT, degradeDeLImage, type ImageGradient } from '#/design/images/imageColors';

const lus = new Map<string, ImageGradient>();

export const viderCacheDegrade = () => lus.clear();

const connuPour = (address: string | null | undefined) => (address ? lus.get(address) : DEGRADE_PAR_DEFAUT);

/** A backdrop in the colours of a picture, which is read once for the life of the app. */
export function useDegradeAffiche(address: string | null | undefined): ImageGradient {
  const [affiche, setAffiche] = useState(() => ({ address, degrade: connuPour(address) ?? DEGRADE_PAR_DEFAUT }));
  if (affiche.address !== address) setAffiche({ address, degrade: connuPour(address) ?? affiche.degrade });

  useEffect(() => {
    if (!address) return;
    void Promise.resolve(lus.get(address) ?? degradeDeLImage(address)).then((degrade) => {
      lus.set(address, degrade);
      setAffiche((avant) => (avant.address === address && avant.degrade !== degrade ? { address, degrade } : avant));
    });
  }, [address]);
  return affiche.degrade;
}
