import { alerteDuSysteme } from './alerteDuSysteme';

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertRequest {
  title: string;
  message?: string | undefined;
  buttons?: readonly AlertButton[] | undefined;
  /** Not cancelable: only a button closes it. */
  options?: { cancelable?: boolean } | undefined;
}

let enfilerAlerte: ((demande: AlertRequest) => void) | undefined;

/** Whoever draws the alerts. Until someone does, the phone shows its own. */
export function declarerHoteDAlertes(enfiler: (demande: AlertRequest) => void) {
  enfilerAlerte = enfiler;
  return () => {
    if (enfilerAlerte === enfiler) enfilerAlerte = undefined;
  };
}

/** Asks or tells the member something in a dialog. Several wait for one another. */
export function showAlert(
  title: string,
  message?: AlertRequest['message'],
  buttons?: AlertRequest['buttons'],
  options?: AlertRequest['options'],
) {
  if (enfilerAlerte) enfilerAlerte({ title, message, buttons, options });
  else alerteDuSysteme(title, message, buttons, options);
}
