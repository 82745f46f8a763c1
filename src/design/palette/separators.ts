import { spacing } from '#/design/tokens/spacing';

// Surfaces stand apart by their light: separators, card shadows and wide tracking draw nothing.
// Styles keep the value they were written with and pass it through here.
export const sepWidth = (_width = 1) => 0;
export const sepColor = <T extends string | undefined>(color?: T) => (color === undefined ? undefined : 'transparent');
export const sepGap = (gap = spacing.sm) => gap;
export const tracking = (letterSpacing: number) => Math.min(letterSpacing, 0);
export const shadowAlpha = (_opacity: number) => 0;
export const elevation = (_value: number) => 0;

const kept = <T>(value: T) => value;

// What stays visible: cut-outs, floating layers, grouped cards, radii outside the scale.
export const decoupe = kept<number>;
export const couleurDecoupe = kept<string>;
export const ombrePortee = kept;
export const ombreDeCarte = kept;
export const rayonFixe = kept<number>;

export const isDsV2Enabled = () => true;
