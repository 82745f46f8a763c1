/** An action was refused at once because the device is offline: no request was sent. */
export class OfflineError extends Error {
  override name = 'OfflineError';
  readonly isOfflineError = true;

  constructor(message = 'Cette action necessite une connexion internet.') {
    super(message);
  }
}
