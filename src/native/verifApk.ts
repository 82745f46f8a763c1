import { requireOptionalNativeModule } from 'expo';

/** What an Android package holds, beside the installed app. */
export interface RapportArchive {
  lisible: boolean;
  paquet?: string | null;
  memePaquet?: boolean;
  /** Signed with the certificate of the installed app. */
  memeCle?: boolean;
  versionCodeArchive?: number | null;
  versionNameArchive?: string | null;
  versionCodeInstalle?: number | null;
}

export interface ZuvVerifApk {
  /** Takes a plain path, without "file://". */
  verifierArchive(path: string): Promise<RapportArchive>;
  /** Whether the app may install packages. It may where this is absent. */
  peutInstaller?(): boolean;
  /** Opens the system page on which the member allows it. */
  ouvrirAutorisationInstallation?(): unknown;
}

/** Absent in a browser, and in builds without the module. */
export const zuvVerifApk = () => requireOptionalNativeModule<ZuvVerifApk>('ZuvVerifApk');
