import { useLayoutEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { turnElement } from './turning.web';

/** An animated value as the platform's own views use it: it tells its children when it has moved. */
interface Moving {
  __getValue(): number | string;
  __addChild(child: object): void;
  __removeChild(child: object): void;
}

type Value = Moving | number | string;
type Moved = { opacity?: Value; transform?: Record<string, Value>[] };

const isMoving = (value: Value | undefined): value is Moving => typeof value === 'object';
const read = (value: Value) => (isMoving(value) ? value.__getValue() : value);

function asFunction([name, value]: [string, Value]) {
  const now = read(value);
  return `${name}(${now}${typeof now === 'number' && !name.startsWith('scale') ? 'px' : ''})`;
}

function follow(element: HTMLElement, { opacity, transform = [] }: Moved) {
  const { style } = element;
  const steps = transform.flatMap((step) => Object.entries(step));
  const look = () => ({
    opacity: opacity === undefined ? '' : String(read(opacity)),
    transform: steps.map(asFunction).join(' '),
  });
  const update = () => void Object.assign(style, look());
  const values = [opacity, ...steps.map(([, value]) => value)].filter(isMoving);
  const stop = turnElement(element, values, look);
  if (stop) return stop;
  const leaf = { update, __getChildren: () => [] };
  for (const value of values) value.__addChild(leaf);
  // On a layer of its own, a frame paints nothing again.
  style.willChange = values.length > 0 ? 'opacity, transform' : '';
  update();
  return () => {
    for (const value of values) value.__removeChild(leaf);
  };
}

/** Writes each frame to the element. The platform's own view has React draw it again sixty times a second. */
export function VueAuPiloteNatif({ style, ...view }: ViewProps) {
  const element = useRef(null);
  const stop = useRef(() => {});
  const { opacity, transform, ...still } = StyleSheet.flatten(style as StyleProp<ViewStyle & Moved>) ?? {};
  useLayoutEffect(() => {
    // A value that loses its last child stops its animation: the new ones come before the old ones go.
    const stopLast = stop.current;
    if (element.current) stop.current = follow(element.current, { opacity, transform } as Moved);
    stopLast();
  }, [opacity, transform]);
  useLayoutEffect(
    () => () => {
      stop.current();
      stop.current = () => {};
    },
    [],
  );
  return <View {...view} ref={element} style={still} />;
}
