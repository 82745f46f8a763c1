/** The token is empty when the services gave none. */
export type GoogleAnswer = { idToken: string } | { cancelled: true };

export interface GoogleSignIn {
  /** False where Google's services can't run, such as in a browser. */
  isAvailable(): boolean;
  configure(webClientId: string): void;
  /** Asks the member; fails with the services' own code. */
  signIn(): Promise<GoogleAnswer>;
  signOut(): Promise<void>;
}
