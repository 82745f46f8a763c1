/** What the phone asks for before it lets somebody in. */
export type SecurityLevel = 'none' | 'secret' | 'biometric';

export type LockAnswer = { success: true } | { success: false; error: string };

/** The phone's own way of recognising its owner. */
export interface DeviceLock {
  /** False in a browser, which has no such thing. */
  isSupported: boolean;
  securityLevel(): Promise<SecurityLevel>;
  /** What the hardware can recognise, set up or not. */
  recognises(): Promise<{ face: boolean; fingerprint: boolean }>;
  /** Biometrics or else the phone's code, with no confirmation after a match. */
  authenticate(prompt: string): Promise<LockAnswer>;
}
