import { ESPACES_V2 } from '#/design/tokens/layout';

const SIDE = { largest: 250, share: 0.68, smallest: 160 };
const UNDER_HEADER = { least: 24, most: 120 };
const ABOVE_MIDDLE = 40;
const RADIUS = 26;
const CORNER = 44;
const FROM_BOTTOM = 44;
export const INSTRUCTIONS_GAP = 26;
export const BOTTOM_BAR = 48;

export interface Square {
  left: number;
  top: number;
  side: number;
}

export interface Room {
  width: number;
  height: number;
  headerBottom: number;
  /** What the bottom bar takes, with the space around it. */
  reserved: number;
}

export const bottomDistance = (inset: number) => Math.max(inset + ESPACES_V2.ml, FROM_BOTTOM);

export const reservedAtBottom = (inset: number, barHeight: number) =>
  bottomDistance(inset) + Math.max(BOTTOM_BAR, barHeight) + ESPACES_V2.xl;

/** As large and as near the middle as the instructions under it allow. */
export function viewfinderSquare({ width, height, headerBottom, reserved }: Room, instructions: number): Square {
  const highest = headerBottom + UNDER_HEADER.least;
  const lowest = height - reserved - INSTRUCTIONS_GAP - instructions;
  const side = Math.max(SIDE.smallest, Math.min(SIDE.largest, Math.round(width * SIDE.share), lowest - highest));
  const wanted = Math.min(headerBottom + UNDER_HEADER.most, (height - side) / 2 - ABOVE_MIDDLE, lowest - side);
  return { side, left: Math.round((width - side) / 2), top: Math.round(Math.max(highest, wanted)) };
}

const turnTo = (x: number, y: number) => `A${RADIUS} ${RADIUS} 0 0 1 ${x} ${y}`;

export function carreArrondi({ left, top, side }: Square) {
  const [right, bottom] = [left + side, top + side];
  return [
    `M${left + RADIUS} ${top}`,
    `H${right - RADIUS}${turnTo(right, top + RADIUS)}`,
    `V${bottom - RADIUS}${turnTo(right - RADIUS, bottom)}`,
    `H${left + RADIUS}${turnTo(left, bottom - RADIUS)}`,
    `V${top + RADIUS}${turnTo(left + RADIUS, top)}Z`,
  ].join('');
}

export function coinsDuViseur({ left, top, side }: Square) {
  const [right, bottom] = [left + side, top + side];
  return [
    `M${left} ${top + CORNER}V${top + RADIUS}${turnTo(left + RADIUS, top)}H${left + CORNER}`,
    `M${right - CORNER} ${top}H${right - RADIUS}${turnTo(right, top + RADIUS)}V${top + CORNER}`,
    `M${right} ${bottom - CORNER}V${bottom - RADIUS}${turnTo(right - RADIUS, bottom)}H${right - CORNER}`,
    `M${left + CORNER} ${bottom}H${left + RADIUS}${turnTo(left, bottom - RADIUS)}V${bottom - CORNER}`,
  ].join('');
}
