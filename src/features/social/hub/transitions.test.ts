import { cibleAvance, etatAuRepos, type MouvementScene, reponseAppui, reprendre } from './transitionInterrompue';
import { type EtatScenes, opaciteVoileScene, poseScene, type SceneKey } from './transitionScenes';

/** Plays taps from the feed; before each, the clock moves by so much. No tap may move a scene that is in view. */
function play(taps: [moved: number, vers: SceneKey][]) {
  let enCours: MouvementScene | null = null;
  let [depuis, avance]: [SceneKey, number] = ['feed', 0];
  for (const [moved, vers] of taps) {
    avance += moved;
    const before: EtatScenes | undefined = enCours?.etat;
    const reponse = reponseAppui({ enCours, depuis, vers, numero: before?.numero ?? 0, animationsReduites: false });
    if (reponse.genre === 'attente' || reponse.genre === 'bascule') return reponse.genre;
    const suite = reponse.genre === 'reprise' ? reprendre(reponse.reprise, avance) : { ...reponse, avance };
    const [{ etat }, after] = [suite.mouvement, suite.avance ?? avance];
    for (const scene of [etat.sortante, etat.fond?.onglet]) {
      if (!before || !scene) continue;
      const { decalage, echelle } = poseScene(scene, before, avance, 100, false);
      const still = { opacite: 1, decalage: expect.closeTo(decalage), echelle: expect.closeTo(echelle) };
      expect(poseScene(scene, etat, after, 100, false)).toEqual(still);
      expect(opaciteVoileScene(etat, after, 1)).toBeCloseTo(opaciteVoileScene(before, avance, 1));
    }
    [enCours, depuis, avance] = [suite.mouvement, vers, after];
  }
  if (!enCours) return;
  const { active } = etatAuRepos(enCours);
  const end = poseScene(active, enCours.etat, cibleAvance(enCours), 100, false);
  expect(end).toEqual({ opacite: 1, decalage: expect.closeTo(0), echelle: expect.closeTo(1) });
  return active;
}

const THREE: Parameters<typeof play>[0] = [
  [0, 'discussions'],
  [0.3, 'challenges'],
];

test.each<[string, Parameters<typeof play>[0], string]>([
  [
    'turned back',
    [
      [0, 'discussions'],
      [0.4, 'feed'],
    ],
    'feed',
  ],
  [
    'turned back and forth',
    [
      [0, 'discussions'],
      [0.4, 'feed'],
      [-0.2, 'discussions'],
    ],
    'discussions',
  ],
  ['overtaken by a third', THREE, 'challenges'],
  ['back to the middle one', [...THREE, [0.2, 'discussions']], 'discussions'],
  ['back to the first', [...THREE, [0.2, 'feed']], 'feed'],
  ['back to the first, once the third has left', [...THREE, [0.2, 'discussions'], [-0.6, 'feed']], 'feed'],
  ['asked for a fourth', [...THREE, [0.2, 'decouvrir']], 'attente'],
])('a switch %s', (_name, taps, end) => expect(play(taps)).toBe(end));

test('half way, the scene comes from the side of its tab over a smaller and darker one', () => {
  const etat: EtatScenes = { active: 'feed', sortante: 'decouvrir', sens: -1, numero: 4 };
  expect([
    poseScene('feed', etat, 3.5, 100, false).decalage,
    poseScene('decouvrir', etat, 3.5, 100, false).echelle,
  ]).toEqual([-50, 0.95]);
  expect([opaciteVoileScene(etat, 3.5, 0.4), poseScene('challenges', etat, 3.5, 100, false).opacite]).toEqual([0.2, 0]);
});
