export const CONFETTI_MS = 1400;

const [GREEN, GOLD] = ['#10B981', '#D6A93C'];
export const CONFETTI_COLORS = [GREEN, GOLD, 'rgba(247, 248, 248, 0.85)', GREEN, '#3E8E71', GOLD, GREEN];

export const generateParticles = (count: number, colors: readonly string[]) =>
  Array.from({ length: count }, (_, id) => ({
    id,
    angle: Math.random() * 2 * Math.PI - Math.PI,
    velocity: 180 + Math.random() * 220,
    color: colors[id % colors.length],
    rotationDeg: (Math.random() - 0.5) * 1080,
    size: 6 + Math.random() * 6,
    horizontalDrift: (Math.random() - 0.5) * 80,
  }));

export type Particle = ReturnType<typeof generateParticles>[number];

/** Where a particle is at `t`, from 0 to 1: thrown, then falling. */
export function particleStyle({ angle, velocity, horizontalDrift, rotationDeg }: Particle, t: number) {
  'worklet';
  return {
    opacity: t < 0.7 ? 1 : Math.max(0, 1 - (t - 0.7) / 0.3),
    transform: [
      { translateX: (Math.cos(angle) * velocity + horizontalDrift) * t },
      { translateY: Math.sin(angle) * velocity * t + 600 * t * t },
      { rotate: `${rotationDeg * t}deg` },
      { scale: Math.min(1, t / 0.05) },
    ],
  };
}
