import { createElement } from 'react';
import { StyleSheet } from 'react-native';
import { unstable_createElement as element } from 'react-native-web';
import { type OutlineProps, SIDE, VIEW_BOX } from './outlineProps';
import { scaleOutline } from './scaleOutline';

const clips = new Map<string, Map<number, string>>();

function clipOf(d: string, size: number) {
  const bySize = clips.get(d) ?? new Map<number, string>();
  const clip = bySize.get(size) ?? `path("${scaleOutline(d, size / SIDE)}")`;
  clips.set(d, bySize.set(size, clip));
  return clip;
}

/**
 * One element, cut to the outline: a card has half a dozen icons, and a list has many cards. A mask would do as well,
 * but the browser makes a document for each, which slows the first screen.
 */
export function Outline({ size, style, ...path }: OutlineProps) {
  const box = { width: size, height: size };
  if (path.stroke) return element('svg', { ...box, viewBox: VIEW_BOX, style, children: createElement('path', path) });
  const ink = { backgroundColor: path.fill, clipPath: clipOf(path.d, size) };
  return element('span', { style: [styles.icon, box, ink, style] });
}

const styles = StyleSheet.create({
  // biome-ignore lint/style/noReactNativeLiteralColors: no colour. High contrast would take the background, which is the icon.
  icon: { display: 'inline-block', flexShrink: 0, forcedColorAdjust: 'none' } as object,
});
