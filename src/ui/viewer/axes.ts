import { type SharedValue, withDecay, withSpring } from 'react-native-reanimated';
import { bornerElastique } from '#/ui/sheets/elan';
import { reprendreElastique, ressortDeLacher } from '#/ui/sheets/lacher';
import { lacherZoome, margeDeZoom } from './glisserPourFermer';

type Axis = SharedValue<number>;

export function springTo(value: Axis, target: number, velocity: number) {
  'worklet';
  value.set(withSpring(target, ressortDeLacher(value.get(), target, velocity)));
}

export function borner(translation: number, echelle: number, cote: number) {
  'worklet';
  const marge = margeDeZoom(echelle, cote);
  return Math.min(marge, Math.max(-marge, translation));
}

/** Follows the finger, and resists beyond the margin. */
export function dragAxis(axe: Axis, delta: number, marge: number, cote: number) {
  'worklet';
  axe.set(bornerElastique(reprendreElastique(axe.get(), -marge, marge, cote) + delta, -marge, marge, cote));
}

export function recalerAxe(axe: Axis, marge: number) {
  'worklet';
  if (Math.abs(axe.get()) > marge) springTo(axe, Math.sign(axe.get()) * marge, 0);
}

export function lacherAxe(axe: Axis, vitesse: number, marge: number, cote: number) {
  'worklet';
  const release = lacherZoome(axe.get(), vitesse, marge, cote);
  if (release.type === 'retour') springTo(axe, release.cible, release.vitesse);
  else axe.set(withDecay({ velocity: vitesse, clamp: [-marge, marge] }));
}
