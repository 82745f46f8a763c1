import { useEffect, useState } from 'react';
import {
  bienCommencerVisible,
  type EtatBienCommencer,
  enregistrerBienCommencer,
  lireBienCommencer,
} from '#/features/auth/gettingStarted';

interface Lu {
  userId: string;
  etat: EtatBienCommencer | null;
  visible: boolean;
}

/** Whether a new member is still offered the first steps. */
export function useVisibiliteBienCommencer(userId: string | undefined) {
  const [lu, setLu] = useState<Lu | null>(null);
  useEffect(() => {
    if (!userId) return;
    let attendu = true;
    void lireBienCommencer(userId).then((etat) => {
      if (attendu) setLu({ userId, etat, visible: bienCommencerVisible(etat, Date.now()) });
    });
    return () => {
      attendu = false;
    };
  }, [userId]);

  const sien = lu?.userId === userId ? lu : null;
  function masquer() {
    if (!sien?.etat) return;
    const etat = { ...sien.etat, masque: true };
    setLu({ ...sien, etat, visible: false });
    void enregistrerBienCommencer(sien.userId, etat);
  }
  return { lu: sien !== null, visible: sien?.visible ?? false, masquer };
}
