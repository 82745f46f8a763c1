export interface AppleName {
  givenName?: string | null;
  familyName?: string | null;
  middleName?: string | null;
  namePrefix?: string | null;
  nameSuffix?: string | null;
  nickname?: string | null;
}

export interface AppleCredential {
  identityToken: string | null;
  authorizationCode: string | null;
  fullName: AppleName | null;
}

export interface AppleSignIn {
  /** Only on Apple's own devices. */
  isAvailable(): Promise<boolean>;
  /** Asks the member; fails with the code "ERR_REQUEST_CANCELED" when they give up. */
  signIn(hashedNonce: string): Promise<AppleCredential>;
}
