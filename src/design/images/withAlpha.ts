/** A "#RRGGBB" colour made translucent. Colours in any other form come back as they are. */
export function withAlpha(color: string, alpha: number): string {
  const [, red, green, blue] = /^#([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(color) ?? [];
  if (!red || !green || !blue) return color;
  return `rgba(${[red, green, blue].map((pair) => Number.parseInt(pair, 16)).join(', ')}, ${alpha})`;
}
