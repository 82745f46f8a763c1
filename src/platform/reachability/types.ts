export interface NetworkReading {
  /** `null` while the device has not found out yet. */
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
  /** "wifi", "cellular", "none", "unknown" and the like. */
  type: string;
  /** "2g", "3g", "4g" or "5g" on a cellular connection. */
  effectiveType?: string;
}

export interface Reachability {
  read(): Promise<NetworkReading>;
  /** Tells the current reading soon after the call, then each change. */
  subscribe(listener: (reading: NetworkReading) => void): () => void;
}
