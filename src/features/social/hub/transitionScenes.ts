export const ORDRE_ONGLETS_SOCIAL = ['feed', 'discussions', 'challenges', 'decouvrir'] as const;

export type SceneKey = (typeof ORDRE_ONGLETS_SOCIAL)[number];

/** The scale that a covered scene loses. */
const RECUL_SCENE = 0.1;
export const VOILE_SCENE = { clair: 0.4, sombre: 0.75 };
export const PLANS_SCENE = { sortante: 1, voile: 2, reprise: 3, voileReprise: 4, active: 5 };

/** The side from which a scene comes: 1 is the right. */
export type Sens = 1 | -1;

/** What an interrupted switch has left behind the two scenes of the next one. */
export interface FondScene {
  onglet: SceneKey;
  /** How far it had come. */
  avancement: number;
  sens: Sens;
  /** Where it ends when the clock goes back through it: 1 completes it, 0 undoes it. */
  issue: 0 | 1;
}

export interface EtatScenes {
  active: SceneKey;
  /** The scene being covered; none at rest. */
  sortante: SceneKey | null;
  sens: Sens;
  /** Switch n runs the clock from n − 1 to n. */
  numero: number;
  fond?: FondScene;
}

export const sensEntre = (depuis: SceneKey, vers: SceneKey): Sens =>
  ORDRE_ONGLETS_SOCIAL.indexOf(vers) > ORDRE_ONGLETS_SOCIAL.indexOf(depuis) ? 1 : -1;

function borne(valeur: number) {
  'worklet';
  return Math.min(1, Math.max(0, valeur));
}

export function avancement({ numero }: EtatScenes, avance: number) {
  'worklet';
  return borne(avance - (numero - 1));
}

/** Stands still during the new switch, and moves again when the clock goes back before its start. */
export function avancementInterrompu({ fond, numero }: EtatScenes, avance: number) {
  'worklet';
  const sousLeDepart = borne(numero - 1 - avance);
  return fond ? fond.avancement + (fond.issue - fond.avancement) * sousLeDepart : 1;
}

function reculFond(etat: EtatScenes, avance: number) {
  'worklet';
  return etat.fond ? avancementInterrompu(etat, avance) + (1 - etat.fond.avancement) * avancement(etat, avance) : 0;
}

export function poseScene(
  onglet: SceneKey,
  etat: EtatScenes,
  avance: number,
  largeur: number,
  animationsReduites: boolean,
) {
  'worklet';
  const { active, sortante, sens, fond } = etat;
  const p = avancement(etat, avance);
  if (sortante && onglet === active) return { opacite: 1, decalage: sens * largeur * (1 - p), echelle: 1 };
  if (onglet === sortante) {
    const decalage = fond ? fond.sens * largeur * (1 - avancementInterrompu(etat, avance)) : 0;
    return { opacite: 1, decalage, echelle: 1 - RECUL_SCENE * p };
  }
  if (sortante && onglet === fond?.onglet) {
    return { opacite: 1, decalage: 0, echelle: 1 - RECUL_SCENE * reculFond(etat, avance) };
  }
  return { opacite: onglet === active || animationsReduites ? 1 : 0, decalage: 0, echelle: 1 };
}

/** Over the hindmost scene. */
export function opaciteVoileScene(etat: EtatScenes, avance: number, plafond: number) {
  'worklet';
  if (!etat.sortante) return 0;
  return plafond * (etat.fond ? reculFond(etat, avance) : avancement(etat, avance));
}

/** Over the middle one of three scenes. */
export function opaciteVoileReprise(etat: EtatScenes, avance: number, plafond: number) {
  'worklet';
  return etat.sortante && etat.fond ? plafond * avancement(etat, avance) : 0;
}

/** 0 for a scene that can't be seen. */
export function planDeScene(onglet: SceneKey, { active, sortante, fond }: EtatScenes) {
  if (onglet === active) return PLANS_SCENE.active;
  if (onglet === sortante) return fond ? PLANS_SCENE.reprise : PLANS_SCENE.sortante;
  return onglet === fond?.onglet ? PLANS_SCENE.sortante : 0;
}
