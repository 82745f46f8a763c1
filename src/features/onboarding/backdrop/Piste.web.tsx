import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { PisteProps } from './pisteProps';

const SANS_FIN = Number.POSITIVE_INFINITY;

/**
 * The browser moves the track by itself, without a line of script for each picture. An animation started from here
 * keeps its time while the page is hidden; one from a style sheet does not.
 */
export function Piste({ periode, duree, descend, anime, style, children }: PisteProps) {
  const boite = useRef<ComponentRef<typeof View>>(null);
  const temps = useRef<Animation['currentTime']>(0);

  useLayoutEffect(() => {
    const element = boite.current as unknown as HTMLElement | null;
    if (!element || periode === 0) return;
    const trajet = ['translateY(0)', `translateY(${-periode}px)`];
    const tour = element.animate(
      { transform: descend ? trajet.toReversed() : trajet },
      { duration: duree, iterations: SANS_FIN },
    );
    tour.currentTime = temps.current;
    if (!anime) tour.pause();
    return () => {
      temps.current = tour.currentTime;
      tour.cancel();
    };
  }, [periode, duree, descend, anime]);

  return (
    <View ref={boite} style={style}>
      {children}
    </View>
  );
}
