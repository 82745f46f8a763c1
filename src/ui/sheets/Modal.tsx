import { type ComponentProps, useEffect, useEffectEvent } from 'react';
import { enregistrerModaleOuverte } from '#/core/bannerBus';
import { CouvertureDePage } from '#/ui/dialogs/couvertureDePage';
import { EchelleOrdinaire } from '#/ui/text/textScale';
import { HorsDefilement } from '#/ui/touch/scrollArea';
import { CouvertureDePassage } from './CouvertureDePassage';
import { FenetreModale } from './FenetreModale';
import { useAdmitted } from './heldWindows';
import { registerWindow } from './openWindows';

type ModalProps = ComponentProps<typeof FenetreModale> & {
  /** For the app lock, which every other window waits for. */
  isNeverHeld?: boolean;
};

/** A window that covers the whole phone, its bars too. */
export const FENETRE_ENTIERE = { transparent: true, statusBarTranslucent: true, navigationBarTranslucent: true };

/** The only way to open a modal window: every other part of the app learns from it that one is open. */
export function Modal({ children, isNeverHeld = false, ...props }: ModalProps) {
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
      <CouvertureDePassage page={ouverte ? 'ouverte' : undefined} />
      <CouvertureDePage />
    </FenetreModale>
  );
}
