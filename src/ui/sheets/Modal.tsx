import { type ComponentProps, useEffect } from 'react';
import { enregistrerModaleOuverte } from '#/core/bannerBus';
import { EchelleOrdinaire } from '#/ui/text/textScale';
import { HorsDefilement } from '#/ui/touch/scrollArea';
import { FenetreModale } from './FenetreModale';

type ModalProps = ComponentProps<typeof FenetreModale>;

/** A window that covers the whole phone, its bars too. */
export const FENETRE_ENTIERE = { transparent: true, statusBarTranslucent: true, navigationBarTranslucent: true };

/** The only way to open a modal window: every other part of the app learns from it that one is open. */
export function Modal({ children, ...props }: ModalProps) {
  const ouverte = props.visible !== false;
  useEffect(() => (ouverte ? enregistrerModaleOuverte() : undefined), [ouverte]);
  return (
    <FenetreModale {...props}>
      <HorsDefilement>
        <EchelleOrdinaire>{children}</EchelleOrdinaire>
      </HorsDefilement>
    </FenetreModale>
  );
}
