import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { useGardeDePage } from './useGardeDePage';

interface GardeDArriveeProps {
  /** What lies under it. It covers each new page until that has been seen for a moment without a tap. */
  page: string | undefined;
  /** The page is on its way out. */
  partante?: boolean | undefined;
}

/** A finger that goes further than this, in points, scrolls. */
const TAP_REACH = 10;

/** Lies over a page that comes or goes: its buttons may stand under a finger on its way down, and some cost ZUV. */
export function GardeDArrivee({ page, partante = false }: GardeDArriveeProps) {
  const [taps, setTaps] = useState(0);
  const arrive = useGardeDePage(page && `${page} ${taps}`);
  const landed = useRef({ pageX: 0, pageY: 0 });
  if (!arrive && !partante) return null;

  const land = ({ nativeEvent }: GestureResponderEvent) => {
    landed.current = nativeEvent.changedTouches[0] ?? landed.current;
  };
  // Who scrolls has seen the page: that doesn't start its time again.
  const lift = ({ nativeEvent }: GestureResponderEvent) => {
    const { pageX, pageY } = nativeEvent.changedTouches[0] ?? landed.current;
    if (Math.hypot(pageX - landed.current.pageX, pageY - landed.current.pageY) < TAP_REACH) setTaps(taps + 1);
  };
  return <View onTouchEnd={lift} onTouchStart={land} style={StyleSheet.absoluteFill} testID="garde-d-arrivee" />;
}
