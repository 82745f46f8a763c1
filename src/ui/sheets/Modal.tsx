import { type ComponentProps, useEffect, useEffectEvent } from 'react';
import { enregistrerModaleOuverte } from '#/core/bannerBus';
import { EchelleOrdinaire } from '#/ui/text/textScale';
import { HorsDefilement } from '#/ui/touch/scrollArea';
import { FenetreModale } from './FenetreModale';
import { GardeDArrivee } from './GardeDArrivee';
import { useAdmitted } from './heldWindows';
import { registerWindow } from './openWindows';

type ModalProps = ComponentProps<typeof FenetreModale> & {
  /** For the app lock, which every other window waits for. */
  isNeverHeld?: boolean;
  /** What it shows, where that changes while it is open. */
  page?: string | undefined;
  /** It is on its way out, though still open. */
  partante?: boolean;
};

/** A window that covers the whole phone, its bars too. */
export const FENETRE_ENTIERE = { transparent: true, statusBarTranslucent: true, navigationBarTranslucent: true };

/** The only way to open a modal window: every other part of the app learns from it that one is open. */
export function Modal({ children, isNeverHeld = false, page = 'fenetre', partante, ...props }: ModalProps) {
  const demandee = props.visible !== false;
  const admise = useAdmitted(demandee);
  const ouverte = isNeverHeld ? demandee : admise;
  useEffect(() => (ouverte ? enregistrerModaleOuverte() : undefined), [ouverte]);
  const fermer = useEffectEvent(() => props.onRequestClose?.(undefined as never));
  const fermable = ouverte && !isNeverHeld;
  useEffect(() => (fermable ? registerWindow(() => fermer()) : undefined), [fermable]);
  return (
    <FenetreModale {...props} visible={ouverte}>
      <HorsDefilement>
        <EchelleOrdinaire>{children}</EchelleOrdinaire>
      </HorsDefilement>
      <GardeDArrivee page={ouverte ? page : undefined} partante={partante} />
    </FenetreModale>
  );
}
