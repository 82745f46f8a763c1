import { StyleSheet } from 'react-native';
import { unstable_createElement as element } from 'react-native-web';
import { svgAddress } from '#/ui/images/svgAddress.web';
import { type OutlineProps, VIEW_BOX } from './outlineProps';

const maskOf = (d: string, strokeWidth: number) => svgAddress(VIEW_BOX, `<path d='${d}' stroke='black' stroke-width='${strokeWidth}'/>`);

/** One element, its ink seen through the outline: a card has half a dozen icons, and a list has many cards. */
export const Outline = ({ d, size, fill, strokeWidth = 0, style }: OutlineProps) =>
  element('span', {
    style: [
      styles.icon,
      { width: size, height: size, backgroundColor: fill, WebkitMaskImage: maskOf(d, strokeWidth) },
      style,
    ],
  });

const styles = StyleSheet.create({
  // A high-contrast mode would take the background away, and the icon with it.
  icon: { display: 'inline-block', flexShrink: 0, forcedColorAdjust: 'none' } as object,
});
