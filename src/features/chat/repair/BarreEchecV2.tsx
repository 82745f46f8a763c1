import { LigneEchecV2 } from './LigneEchecV2';

interface BarreEchecProps<M> {
  message: M;
  onRenvoyer?: ((message: M) => void) | undefined;
  onSupprimer?: ((message: M) => void) | undefined;
}

/** The line below one message that didn't go out. */
export const BarreEchecV2 = <M,>({ message, onRenvoyer, onSupprimer }: BarreEchecProps<M>) => (
  <LigneEchecV2
    onRenvoyer={onRenvoyer && (() => onRenvoyer(message))}
    onSupprimer={onSupprimer && (() => onSupprimer(message))}
  />
);
