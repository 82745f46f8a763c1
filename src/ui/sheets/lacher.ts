import { motion } from '#/design/motion/motion';

export const CONSTANTE_ELASTIQUE = 0.55;

/** The share of a band's length beyond which its pull can't be told any more. */
const BOUT_DE_BANDE = 0.999;

const { lacher } = motion.spring;

/** Brings a released surface to its target with the speed it had; it passes the target only when thrown away from it. */
export function ressortDeLacher(depuis: number, cible: number, vitesse: number) {
  'worklet';
  const overshootClamping = vitesse === 0 || Math.sign(vitesse) === Math.sign(cible - depuis);
  return { ...lacher, velocity: vitesse, overshootClamping };
}

/** The pull behind what a rubber band shows: a surface caught in its band goes on from there without a jump. */
export function inverserElastique(rendu: number, dimension: number, constante: number = CONSTANTE_ELASTIQUE) {
  'worklet';
  if (dimension <= 0 || constante <= 0) return 0;
  const montre = Math.min(Math.abs(rendu), BOUT_DE_BANDE * dimension);
  return (Math.sign(rendu) * montre * dimension) / (constante * (dimension - montre));
}

/** How much of the finger's speed a surface in its band really moves at. */
export function penteElastique(rendu: number, dimension: number, constante: number = CONSTANTE_ELASTIQUE) {
  'worklet';
  if (dimension <= 0) return 0;
  const reste = 1 - Math.min(1, Math.abs(rendu) / dimension);
  return constante * reste * reste;
}

export function reprendreElastique(affiche: number, min: number, max: number, dimension: number) {
  'worklet';
  if (affiche < min) return min - inverserElastique(min - affiche, dimension);
  if (affiche > max) return max + inverserElastique(affiche - max, dimension);
  return affiche;
}

export function penteBornee(affiche: number, min: number, max: number, dimension: number) {
  'worklet';
  if (affiche < min) return penteElastique(min - affiche, dimension);
  if (affiche > max) return penteElastique(affiche - max, dimension);
  return 1;
}
