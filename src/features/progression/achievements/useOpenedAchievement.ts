import { useState } from 'react';
import type { Achievement } from '#/features/members/profileRecords';

type Step = 'closed' | 'detail' | 'leavingToShare' | 'share';

/** The achievement that is looked at, and which of its two sheets is up. The second waits until the first is down. */
export function useOpenedAchievement() {
  const [selected, setSelected] = useState<Achievement | null>(null);
  const [step, setStep] = useState<Step>('closed');
  return {
    selected,
    step,
    open: (achievement: Achievement) => {
      setSelected(achievement);
      setStep('detail');
    },
    close: () => setStep('closed'),
    share: () => setStep('leavingToShare'),
    onDetailDown: () => setStep((last) => (last === 'leavingToShare' ? 'share' : last)),
  };
}
