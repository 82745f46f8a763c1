export interface CertificatePinning {
  /** False where the native part is missing from the build. */
  isAvailable(): boolean;
  /** From then on the host and its subdomains are reached only under one of these public keys (SHA-256, base64). */
  pin(host: string, publicKeyHashes: readonly string[]): Promise<void>;
}
