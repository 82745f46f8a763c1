import { type RapportArchive, type ZuvVerifApk, zuvVerifApk } from '#/native/verifApk';
import { type CachedFile, installer } from '#/platform/installer';
import { links } from '#/platform/links';
import { nettoyerApkTelecharge, packageFile } from './packageFile';
import { lienApkAutorise } from './packageLink';
import { comparerVersions } from './publishedVersion';

export type FailureNature = 'lien' | 'autorisation' | 'reseau' | 'refus';

/** Its message is for crash reports; members read a text chosen by its nature. */
class ErreurMiseAJour extends Error {
  override name = 'ErreurMiseAJour';
  readonly nature: FailureNature;

  constructor(nature: FailureNature, message: string) {
    super(message);
    this.nature = nature;
  }
}

export const natureErreur = (failure: unknown): FailureNature =>
  failure instanceof ErreurMiseAJour ? failure.nature : 'reseau';

export interface InstallOptions {
  /** With the downloaded fraction, from 0 to 1. */
  progression?: (fraction: number) => void;
  installeurOuvert?: () => void;
  /** The package has at least this version name. */
  versionAttendue?: string | undefined;
  /** Lets a package of the installed version code through. */
  reinstallation?: boolean;
}

/** Who got the package. Neither says whether the member installed it. */
type InstallResult = 'installeur' | 'navigateur';

const GRANT_READ = 1;

function conforms(report: RapportArchive, { versionAttendue, reinstallation }: InstallOptions) {
  const { lisible, memePaquet, memeCle, versionCodeArchive, versionNameArchive: name, versionCodeInstalle } = report;
  const lead = (versionCodeArchive ?? 0) - (versionCodeInstalle ?? Number.POSITIVE_INFINITY);
  const isNewEnough = reinstallation ? lead >= 0 : lead > 0;
  const isExpected = !versionAttendue || (!!name && comparerVersions(name, versionAttendue) >= 0);
  return lisible === true && memePaquet === true && memeCle === true && isNewEnough && isExpected;
}

async function verifier(checker: ZuvVerifApk, file: CachedFile, options: InstallOptions) {
  const report = await checker.verifierArchive(file.uri.replace(/^file:\/\//, ''));
  const version = `version ${report.versionCodeArchive ?? '?'} (${report.versionNameArchive ?? '?'})`;
  const wanted = `${report.versionCodeInstalle ?? '?'} installée, ${options.versionAttendue ?? '—'} attendue`;
  return {
    conforme: conforms(report, options),
    detail: `paquet ${report.paquet ?? '?'}, même clé ${report.memeCle === true}, ${version} pour ${wanted}`,
  };
}

function discard(nature: FailureNature, message: string): never {
  nettoyerApkTelecharge();
  throw new ErreurMiseAJour(nature, message);
}

/** Ends with a package in the file that has passed its check, or fails. */
async function obtain(link: string, checker: ZuvVerifApk, file: CachedFile, options: InstallOptions) {
  if (file.exists()) {
    if ((await verifier(checker, file, options)).conforme) return;
    nettoyerApkTelecharge();
  }
  const status = await file
    .download(link, (written, expected) => {
      if (expected > 0) options.progression?.(written / expected);
    })
    .catch((failure) => discard('reseau', `Téléchargement interrompu : ${failure}`));
  if (status !== 200) discard('reseau', `Téléchargement de la mise à jour : HTTP ${status ?? '—'}`);
  const { conforme, detail } = await verifier(checker, file, options);
  if (!conforme) discard('refus', `APK refusé : ${detail}`);
}

const inBrowser = (link: string) => links.open(link).then((): InstallResult => 'navigateur');

/** What an installation inside the app needs; null where the phone lacks any of it. */
function installeurIntegre() {
  const [checker, file] = [zuvVerifApk(), packageFile()];
  return checker && file && installer.canLaunch() ? { checker, file } : null;
}

async function install(link: string, options: InstallOptions): Promise<InstallResult> {
  if (!lienApkAutorise(link)) throw new ErreurMiseAJour('lien', 'Lien de mise à jour refusé');
  const means = installeurIntegre();
  if (!means) return inBrowser(link);
  const { checker, file } = means;
  if (checker.peutInstaller?.() === false) {
    await checker.ouvrirAutorisationInstallation?.();
    throw new ErreurMiseAJour('autorisation', "Autorisation d'installer à accorder");
  }
  await obtain(link, checker, file, options);
  const data = file.contentAddress();
  options.installeurOuvert?.();
  try {
    const type = 'application/vnd.android.package-archive';
    await installer.launch({ action: 'android.intent.action.VIEW', data, type, flags: GRANT_READ });
    return 'installeur';
  } catch (failure) {
    if (/already started/i.test(String(failure))) throw new ErreurMiseAJour('reseau', "L'installeur est déjà ouvert");
    return inBrowser(link);
  }
}

let running: Promise<InstallResult> | null = null;

/** One at a time in the whole app: a second caller gets the first one's result, and hears no progress. */
export function installerMiseAJour(link: string, options: InstallOptions | InstallOptions['progression'] = {}) {
  running ??= install(link, typeof options === 'function' ? { progression: options } : options).finally(() => {
    running = null;
  });
  return running;
}
