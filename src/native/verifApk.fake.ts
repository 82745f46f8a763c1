import type { RapportArchive, ZuvVerifApk } from './verifApk';

const fresh = () => ({
  isPresent: true,
  mayInstall: true,
  permissionPagesOpened: 0,
  /** A newer package of this very app. */
  report: {
    lisible: true,
    paquet: 'com.zebrolan.app',
    memePaquet: true,
    memeCle: true,
    versionCodeArchive: 2,
    versionNameArchive: '1.5.0',
    versionCodeInstalle: 1,
  } as RapportArchive,
});

export const checker = fresh();
export const resetChecker = () => void Object.assign(checker, fresh());

const scripted: ZuvVerifApk = {
  verifierArchive: async (path) => (path.startsWith('/') ? checker.report : { lisible: false }),
  peutInstaller: () => checker.mayInstall,
  ouvrirAutorisationInstallation: () => {
    checker.permissionPagesOpened += 1;
  },
};

export const zuvVerifApk = () => (checker.isPresent ? scripted : null);
