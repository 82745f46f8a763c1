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
  /** Whether it is still sliding in. Always the same function. */
  monte?: () => boolean;
  /** It is on its way out, though still open. */
  partante?: boolean;
  /** Closes it whole, where the system's back only goes a step back in it. */
  fermer?: (() => void) | undefined;
  /** A hold has raised it, and nobody taps twice there: its first press counts, however soon it comes. */
  parAppuiLong?: boolean;
};

/** A window that covers the whole phone, its bars too. */
export const FENETRE_ENTIERE = { transparent: true, statusBarTranslucent: true, navigationBarTranslucent: true };

/** The only way to open a modal window: every other part of the app learns from it that one is open. */
export function Modal(props: ModalProps) {
  const { children, isNeverHeld = false, page = 'fenetre', monte, partante, parAppuiLong, fermer, ...fenetre } = props;
  const demandee = props.visible !== false;
  const admise = useAdmitted(demandee);
  const ouverte = isNeverHeld ? demandee : admise;
  useEffect(() => (ouverte ? enregistrerModaleOuverte() : undefined), [ouverte]);
  const quitter = useEffectEvent(() => (fermer ? fermer() : props.onRequestClose?.(undefined as never)));
  const fermable = ouverte && !isNeverHeld;
  useEffect(() => (fermable ? registerWindow(() => quitter()) : undefined), [fermable]);
  return (
    <FenetreModale {...fenetre} visible={ouverte}>
      <HorsDefilement>
        <EchelleOrdinaire>{children}</EchelleOrdinaire>
      </HorsDefilement>
      {parAppuiLong ? null : <GardeDArrivee monte={monte} page={ouverte ? page : undefined} partante={partante} />}
    </FenetreModale>
  );
}
