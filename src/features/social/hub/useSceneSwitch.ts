import { useEffect, useState } from 'react';
import { cancelAnimation, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { onUiThread } from './onUiThread';
import { cibleAvance, ecrireReprise, etatAuRepos, type MouvementScene, reponseAppui } from './transitionInterrompue';
import type { EtatScenes, SceneKey } from './transitionScenes';

const RESSORT_DEMI_TOUR = { ...motion.spring.scene, overshootClamping: false };
const START: EtatScenes = { active: 'feed', sortante: null, sens: 1, numero: 0 };

interface Stage {
  /** The scene that was chosen last: the only one that takes touches. */
  current: SceneKey;
  mounted: readonly SceneKey[];
  /** What is in view: at rest one scene, during a switch two or three. */
  planes: EtatScenes;
  running: { mouvement: MouvementScene; isTurning: boolean } | null;
}

/** Which scene is shown, and the switch to another one, which a further tap may turn round or overtake. */
export function useSceneSwitch() {
  const animationsReduites = useMouvementReduit();
  const etatScenes = useSharedValue(START);
  const avance = useSharedValue(0);
  const [stage, setStage] = useState<Stage>({ current: 'feed', mounted: ['feed'], planes: START, running: null });
  const [rested, setRested] = useState<Stage['running']>(null);
  /** A fourth scene waits until three have come to rest; it is `due` then. */
  const [pending, setPending] = useState<SceneKey | null>(null);
  const { current, mounted, planes, running } = stage;

  /** Answers what the tap has done: "again" on the tab of the scene that is shown already. */
  function choose(vers: SceneKey): 'switched' | 'again' | 'nothing' {
    setPending(null);
    if (vers === current) return pending ? 'nothing' : 'again';
    const enCours = running?.mouvement ?? null;
    const reponse = reponseAppui({ enCours, depuis: current, vers, numero: planes.numero, animationsReduites });
    if (reponse.genre === 'attente') {
      setPending(vers);
      return 'nothing';
    }
    const chosen = { current: vers, mounted: mounted.includes(vers) ? mounted : [...mounted, vers] };
    if (reponse.genre === 'bascule') {
      cancelAnimation(avance);
      etatScenes.set(reponse.etat);
      setStage({ ...chosen, planes: reponse.etat, running: null });
      return 'switched';
    }
    const { genre, mouvement } =
      reponse.genre === 'reprise' ? onUiThread(ecrireReprise, reponse.reprise, etatScenes, avance) : reponse;
    if (reponse.genre === 'nouvelle') avance.set(mouvement.etat.numero - 1);
    if (reponse.genre !== 'reprise') etatScenes.set(mouvement.etat);
    setStage({ ...chosen, planes: mouvement.etat, running: { mouvement, isTurning: genre === 'demiTour' } });
    return 'switched';
  }

  // The clock starts once the arriving scene is drawn: a first visit would otherwise eat the first half of the slide.
  useEffect(() => {
    if (!running) return;
    const auRepos = etatAuRepos(running.mouvement);
    const rest = () => requestAnimationFrame(() => setRested(running));
    const spring = running.isTurning ? RESSORT_DEMI_TOUR : motion.spring.scene;
    avance.set(
      withSpring(cibleAvance(running.mouvement), spring, (finished) => {
        if (!finished) return;
        // The covered scene gets its size back before it is drawn again: in a browser, its list would measure itself
        // shrunk, lay its rows out anew and lose its place.
        etatScenes.set(auRepos);
        scheduleOnRN(rest);
      }),
    );
  }, [running, avance, etatScenes]);

  if (running && rested === running) setStage({ ...stage, planes: etatAuRepos(running.mouvement), running: null });

  useEffect(() => {
    if (!running) etatScenes.set(planes);
  }, [running, planes, etatScenes]);

  return { current, mounted, planes, etatScenes, avance, choose, due: running ? null : pending };
}
