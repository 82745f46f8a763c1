import type { Dessin } from './dessin';
import aBet from './objets/a-bet';
import aWin from './objets/a-win';
import bolt from './objets/bolt';
import chest from './objets/chest';
import crown from './objets/crown';
import duel from './objets/duel';
import flame from './objets/flame';
import kcrown from './objets/kcrown';
import m1 from './objets/m1';
import m2 from './objets/m2';
import m3 from './objets/m3';
import p1 from './objets/p1';
import p2 from './objets/p2';
import p3 from './objets/p3';
import p4 from './objets/p4';
import p5 from './objets/p5';
import star from './objets/star';
import streak from './objets/streak';
import target from './objets/target';
import trophy from './objets/trophy';
import wall from './objets/wall';

// Each drawing is read from the bundle when it is first asked for.
export const OBJETS_ART = {
  trophy: () => trophy,
  'a-bet': () => aBet,
  'a-win': () => aWin,
  chest: () => chest,
  streak: () => streak,
  star: () => star,
  flame: () => flame,
  bolt: () => bolt,
  kcrown: () => kcrown,
  crown: () => crown,
  duel: () => duel,
  target: () => target,
  m1: () => m1,
  m2: () => m2,
  m3: () => m3,
  p1: () => p1,
  p2: () => p2,
  p3: () => p3,
  p4: () => p4,
  p5: () => p5,
  wall: () => wall,
} satisfies Record<string, () => Dessin>;

export type ObjetArt = keyof typeof OBJETS_ART;
export const NOMS_OBJETS_ART = Object.keys(OBJETS_ART) as ObjetArt[];
