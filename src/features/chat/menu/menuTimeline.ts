import { ReduceMotion, type SharedValue, withDelay, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { motion } from '#/design/motion/motion';
import type { CadreEcran, MesuresDeBulle } from './menuTypes';
import type { PlacementSouleve } from './placerMenuSouleve';

/** Between the removal of the menu and the chosen action, which may open a window of its own. */
export const DELAI_APRES_FERMETURE = 50;
/** An animation that never tells its end is over by then. */
const SAFETY_MS = 600;
/** The row is drawn again under its copy before the copy goes. */
const FRAMES_BEFORE_REMOVAL = 3;

export type MenuValues = Record<
  'voile' | 'soulevement' | 'agrandi' | 'etirement' | 'sortie' | 'apparitionMenu' | 'echelleCible',
  SharedValue<number>
>;

export interface MenuOwner {
  mesures: MesuresDeBulle | null;
  /** Where the row is by now, for its copy to land on. */
  remesurer?: (() => Promise<{ rangee: CadreEcran } | null>) | null | undefined;
  /** The lift starts: hide the row. */
  onAffiche?: (() => void) | undefined;
  /** The copy has landed: show the row. */
  onRepose?: (() => void) | undefined;
  /** Remove the menu. */
  onFerme: () => void;
}

const { bulle, easing } = motion;
const FADE = { duration: motion.duration.snappy, reduceMotion: ReduceMotion.Never };
const VEIL = { duration: bulle.voile.duree, easing: easing.iosCubic };
const ERASE = { duration: bulle.effacer, easing: easing.standard };

const appear = ({ delai, duree }: { delai: number; duree: number }) =>
  withDelay(delai, withTiming(1, { duration: duree, easing: easing.standard }));

function apresImages(count: number, then: () => void) {
  if (count <= 0) then();
  else requestAnimationFrame(() => apresImages(count - 1, then));
}

async function landingOf({ mesures, remesurer }: MenuOwner) {
  if (!mesures || !remesurer) return 0;
  const now = await remesurer();
  return now ? now.rangee.y - mesures.rangee.y : 0;
}

/** The one life of a raised menu: waiting, raised, closing, concluded. */
export function createMenuTimeline(values: MenuValues, firstOwner: MenuOwner) {
  const { voile, soulevement, agrandi, etirement, sortie, apparitionMenu, echelleCible } = values;
  let owner = firstOwner;
  let phase: 'waiting' | 'raised' | 'closing' | 'concluded' = 'waiting';
  let action: (() => void) | undefined;
  let safety: ReturnType<typeof setTimeout> | undefined;
  let landings = 0;

  const conclude = () => {
    if (phase === 'concluded') return;
    phase = 'concluded';
    clearTimeout(safety);
    owner.onRepose?.();
    apresImages(FRAMES_BEFORE_REMOVAL, () => {
      owner.onFerme();
      if (action) setTimeout(action, DELAI_APRES_FERMETURE);
    });
  };

  const landed = () => {
    landings += 1;
    if (landings === 2) conclude();
  };

  const land = (target: number) => {
    const tell = () => {
      'worklet';
      scheduleOnRN(landed);
    };
    soulevement.set(withSpring(target, bulle.reposer, tell));
    agrandi.set(withSpring(0, bulle.reposer, tell));
  };

  const fadeIn = () => {
    agrandi.set(1);
    etirement.set(1);
    sortie.set(0);
    for (const value of [voile, apparitionMenu, sortie]) value.set(withTiming(1, FADE));
  };

  const rise = () => {
    voile.set(withDelay(bulle.voile.delai, withTiming(1, VEIL)));
    agrandi.set(withSpring(1, bulle.agrandir.ressort));
    etirement.set(appear(bulle.pastille));
    apparitionMenu.set(appear(bulle.menu));
  };

  const fadeOut = () => {
    soulevement.set(0);
    agrandi.set(0);
    for (const value of [apparitionMenu, sortie]) value.set(withTiming(0, FADE));
    voile.set(
      withTiming(0, FADE, () => {
        'worklet';
        scheduleOnRN(conclude);
      }),
    );
  };

  const sink = () => {
    for (const value of [apparitionMenu, sortie]) value.set(withTiming(0, ERASE));
    voile.set(withTiming(0, VEIL));
    void landingOf(owner)
      .catch(() => 0)
      .then(land);
  };

  return {
    follow: (next: MenuOwner) => {
      owner = next;
    },
    /** The first placement starts the lift; later ones move the copy. */
    place: ({ decalageY, echelle }: Pick<PlacementSouleve, 'decalageY' | 'echelle'>, reduced: boolean) => {
      if (phase !== 'waiting' && phase !== 'raised') return;
      echelleCible.set(echelle);
      soulevement.set(reduced ? decalageY : withSpring(decalageY, bulle.soulever));
      if (phase === 'raised') return;
      phase = 'raised';
      owner.onAffiche?.();
      if (reduced) fadeIn();
      else rise();
    },
    close: (chosen: (() => void) | undefined, reduced: boolean) => {
      if (phase !== 'waiting' && phase !== 'raised') return;
      action = chosen;
      if (phase === 'waiting') return conclude();
      phase = 'closing';
      safety = setTimeout(conclude, SAFETY_MS);
      if (reduced) fadeOut();
      else sink();
    },
    dispose: () => clearTimeout(safety),
  };
}
