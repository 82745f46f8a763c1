import { type FaceKey, fontFamily } from '#/design/tokens/fonts';
import { fs } from '#/design/tokens/typeScale';

/** A face at the nearest size step, with a line to match. */
export const letters = (face: FaceKey, size: number) => ({
  fontFamily: fontFamily[face],
  fontSize: fs(size),
  lineHeight: Math.round(fs(size) * 1.3),
});

export const white = (alpha: number) => `rgba(255,255,255,${alpha})`;

export const quoted = (caption: string) => `« ${caption} »`;
