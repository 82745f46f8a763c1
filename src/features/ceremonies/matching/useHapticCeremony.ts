import { haptic } from '#/ui/touch/vibrer';

const quietly = (play: () => Promise<void>) => () => void play().catch(() => {});

const PATTERNS = {
  matchFound: quietly(haptic.success),
  bigWin: () => {
    quietly(haptic.heavy)();
    setTimeout(quietly(haptic.medium), 150);
    setTimeout(quietly(haptic.light), 300);
  },
  loss: quietly(haptic.warning),
  reveal: quietly(haptic.light),
  levelUp: quietly(haptic.success),
  error: quietly(haptic.error),
  pulse: quietly(haptic.light),
};

export const useHapticCeremony = () => PATTERNS;
