import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { useStore } from '#/core/createStore';
import { onFloatingXP } from '#/core/live/floatingXP';
import SectionErrorBoundary from '#/ui/boundary/SectionErrorBoundary';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import { useCeremony } from './CeremonyProvider';
import { createEffects, type RunningEffects } from './queue/effects';

const EffectsLayer = withSuspense(
  lazyWithPreload(() => import('./effects/EffectsLayer'), 'EffectsLayer'),
  null,
);

const celebrationOf = (ceremony: ReturnType<typeof useCeremony>, { showCoinRain, showFloatingXP }: RunningEffects) => ({
  showConfetti: ceremony.showConfetti,
  showCoinRain,
  showFloatingXP,
  showLevelUp: (_previous: number, newLevel: number) => ceremony.showLevelUp({ newLevel, totalXp: 0 }),
  showAchievement: (name: string, icon?: string, _rarity?: string) => ceremony.showAchievementToast({ name, icon }),
});

export type Celebration = ReturnType<typeof celebrationOf>;

const CelebrationContext = createContext<Celebration | null>(null);

export const useCelebrationSafe = () => use(CelebrationContext);

export function useCelebration() {
  const celebration = useCelebrationSafe();
  if (!celebration) throw new Error('useCelebration must be used within CelebrationProvider');
  return celebration;
}

function Effects({ effects }: { effects: RunningEffects }) {
  const { chips, rain } = useStore(effects.state);
  if (chips.length === 0 && !rain) return null;
  return (
    <SectionErrorBoundary fallback={false} section="Celebrations">
      <EffectsLayer effects={effects} />
    </SectionErrorBoundary>
  );
}

/** Draws the experience chips and the rain of coins, and passes the rest on to the ceremonies. */
export function CelebrationProvider({ children }: { children: ReactNode }) {
  const ceremony = useCeremony();
  const [effects] = useState(createEffects);
  const [celebration] = useState(() => celebrationOf(ceremony, effects));
  useEffect(() => onFloatingXP(effects.showFloatingXP), [effects]);
  return (
    <CelebrationContext value={celebration}>
      {children}
      <Effects effects={effects} />
    </CelebrationContext>
  );
}
