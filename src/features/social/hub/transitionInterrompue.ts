import type { SharedValue } from 'react-native-reanimated';
import {
  avancement,
  avancementInterrompu,
  type EtatScenes,
  type FondScene,
  type SceneKey,
  type Sens,
  sensEntre,
} from './transitionScenes';

export interface MouvementScene {
  etat: EtatScenes;
  /** The clock runs backwards. */
  retour: boolean;
}

export type RepriseScene =
  | { genre: 'troisPlans'; etat: EtatScenes; quittee: SceneKey; vers: SceneKey; sens: Sens; numero: number }
  | { genre: 'autreIssue'; etat: EtatScenes; reprise: SceneKey; fond: FondScene; issue: 0 | 1 };

export interface SuiteScene {
  genre: 'nouvelle' | 'demiTour';
  mouvement: MouvementScene;
  /** Where the clock is set; without it, it stays. */
  avance?: number;
}

type Reponse =
  | { genre: 'bascule'; etat: EtatScenes }
  | { genre: 'nouvelle' | 'demiTour'; mouvement: MouvementScene }
  | { genre: 'reprise'; reprise: RepriseScene }
  | { genre: 'attente'; vers: SceneKey };

interface Appui {
  enCours: MouvementScene | null;
  depuis: SceneKey;
  vers: SceneKey;
  numero: number;
  animationsReduites: boolean;
}

/** What a tap on another scene's tab does, also in the middle of a switch. No answer makes a scene jump. */
export function reponseAppui({ enCours, depuis, vers, numero, animationsReduites }: Appui): Reponse {
  if (animationsReduites) return { genre: 'bascule', etat: { active: vers, sortante: null, sens: 1, numero } };
  const suivante = { sens: sensEntre(depuis, vers), numero: numero + 1 };
  const etat = enCours?.etat;
  if (etat?.active === vers) return { genre: 'demiTour', mouvement: { etat, retour: false } };
  if (!etat?.sortante) {
    return { genre: 'nouvelle', mouvement: { etat: { active: vers, sortante: depuis, ...suivante }, retour: false } };
  }
  const { sortante, fond } = etat;
  const enArriere = { genre: 'demiTour', mouvement: { etat, retour: true } } as const;
  if (!fond) {
    if (vers === sortante) return enArriere;
    return { genre: 'reprise', reprise: { genre: 'troisPlans', etat, quittee: sortante, vers, ...suivante } };
  }
  if (vers !== sortante && vers !== fond.onglet) return { genre: 'attente', vers };
  const issue = vers === sortante ? 1 : 0;
  if (issue === fond.issue) return enArriere;
  return { genre: 'reprise', reprise: { genre: 'autreIssue', etat, reprise: sortante, fond, issue } };
}

export function cibleAvance({ etat, retour }: MouvementScene) {
  if (!retour) return etat.numero;
  return etat.numero - (etat.fond ? 2 : 1);
}

export function etatAuRepos({ etat: { active, sortante, sens, numero, fond }, retour }: MouvementScene): EtatScenes {
  const enArriere = fond?.issue === 0 ? fond.onglet : sortante;
  return { active: retour && sortante && enArriere ? enArriere : active, sortante: null, sens, numero };
}

export function reprendre(reprise: RepriseScene, avance: number): SuiteScene {
  'worklet';
  const { etat } = reprise;
  if (reprise.genre === 'troisPlans') {
    const { quittee, vers, sens, numero } = reprise;
    const fond: FondScene = { onglet: quittee, avancement: avancement(etat, avance), sens: etat.sens, issue: 1 };
    const suivant = { active: vers, sortante: etat.active, sens, numero, fond };
    return { genre: 'nouvelle', mouvement: { etat: suivant, retour: false }, avance: numero - 1 };
  }
  const { fond, issue } = reprise;
  if (avance >= etat.numero - 1) {
    return { genre: 'demiTour', mouvement: { etat: { ...etat, fond: { ...fond, issue } }, retour: true } };
  }
  // The front scene is gone already: the other two become a plain switch.
  const suivant = { active: reprise.reprise, sortante: fond.onglet, sens: fond.sens, numero: etat.numero + 1 };
  return {
    genre: 'nouvelle',
    mouvement: { etat: suivant, retour: issue === 0 },
    avance: etat.numero + avancementInterrompu(etat, avance),
  };
}

/** Reads the clock and writes state and clock in one step of the UI thread, with no frame between. */
export function ecrireReprise(reprise: RepriseScene, etatScenes: SharedValue<EtatScenes>, avance: SharedValue<number>) {
  'worklet';
  const suite = reprendre(reprise, avance.get());
  etatScenes.set(suite.mouvement.etat);
  if (suite.avance !== undefined) avance.set(suite.avance);
  return suite;
}
