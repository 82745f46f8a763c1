import { useState } from 'react';
import { monitoring } from '#/platform/monitoring';
import { type FailureNature, type InstallOptions, installerMiseAJour, natureErreur } from './installation';

export type Telechargement =
  | { etape: 'repos' | 'installeur' | 'installeurFerme' | 'navigateur' }
  /** No fraction until the size is known. */
  | { etape: 'enCours'; fraction: number | null }
  | { etape: 'echec'; nature: FailureNature };

export const enAttente = ({ etape }: Telechargement) => etape === 'enCours' || etape === 'installeur';

export const libelleBouton = ({ etape }: Telechargement) =>
  etape === 'echec' ? 'miseAJour.reessayer' : 'miseAJour.mettreAJour';

function failed(failure: unknown): Telechargement {
  const nature = natureErreur(failure);
  // Somebody published a wrong package, or is trying to slip one in.
  if (nature === 'lien' || nature === 'refus') {
    monitoring.captureMessage(`miseAJour.${nature}`, { level: 'error', extra: { detail: String(failure) } });
  }
  return { etape: 'echec', nature };
}

/** An installation as one screen sees it. */
export function useInstallation(
  link: string | null | undefined,
  wanted: Pick<InstallOptions, 'versionAttendue' | 'reinstallation'>,
) {
  const [telechargement, show] = useState<Telechargement>({ etape: 'repos' });
  function lancer() {
    if (!link) return;
    show({ etape: 'enCours', fraction: null });
    installerMiseAJour(link, {
      ...wanted,
      progression: (fraction) => show({ etape: 'enCours', fraction }),
      installeurOuvert: () => show({ etape: 'installeur' }),
    }).then(
      (result) => show({ etape: result === 'installeur' ? 'installeurFerme' : 'navigateur' }),
      (failure) => show(failed(failure)),
    );
  }
  return { telechargement, lancer };
}
