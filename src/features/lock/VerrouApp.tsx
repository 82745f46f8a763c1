import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SOMBRE_V2 } from '#/design/tokens/colors';
import { useScreenProtect } from '#/features/auth/twoFactor/useScreenProtect';
import { useAuth } from '#/features/auth/useAuth';
import { appState } from '#/platform/appState';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import { holdBackWindows } from '#/ui/sheets/heldWindows';
import { doitVerrouiller, lirePreferenceVerrou, onLockChange, verrouActif } from './lockPreference';

type PhaseVerrou = 'libre' | 'couvert' | 'verrouille';

const LockWindow = withSuspense(
  lazyWithPreload(() => import('./LockWindow'), 'LockWindow'),
  null,
);

/** The member may set the first one back; the second stands still while the phone sleeps. */
const clocks = () => [Date.now(), performance.now()];

function useLockPhase(isLoading: boolean, userId: string | null) {
  const [demarrageTraite, setDemarrageTraite] = useState(false);
  const [phase, setPhase] = useState<PhaseVerrou>('libre');
  const leftAt = useRef<number[] | null>(null);

  // Decided while drawing: an effect would come after a first picture of the app.
  if (!isLoading && !demarrageTraite) {
    setDemarrageTraite(true);
    setPhase(verrouActif(userId) ? 'verrouille' : 'libre');
  }
  if (userId === null && phase !== 'libre') setPhase('libre');

  useEffect(
    () =>
      appState.subscribe((state) => {
        const preference = userId === null ? null : lirePreferenceVerrou(userId);
        if (state === 'background') {
          leftAt.current = leftAt.current ?? clocks();
          if (preference) setPhase((shown) => (shown === 'libre' ? 'couvert' : shown));
        }
        if (state !== 'active') return;
        const isOver = (now: number, clock: number) =>
          preference !== null && doitVerrouiller(leftAt.current?.[clock] ?? null, now, preference.delai);
        const mustLock = clocks().some(isOver);
        leftAt.current = null;
        setPhase((shown) => (mustLock || shown === 'verrouille' ? 'verrouille' : 'libre'));
      }),
    [userId],
  );

  const unlock = () => {
    // The phone's own code screen puts the app in the background: however long it took, it isn't an absence.
    if (leftAt.current !== null) leftAt.current = clocks();
    setPhase('libre');
  };
  return { phase, unlock };
}

/**
 * Android draws nothing once the app is in the background, not even the cover: it would show its last picture of the
 * app among the recent ones, and at the return, before the lock.
 */
function useNoLastPicture(userId: string | null) {
  const [hasLock, setHasLock] = useState(false);
  useEffect(() => {
    const read = () => setHasLock(verrouActif(userId));
    read();
    return onLockChange(read);
  }, [userId]);
  useScreenProtect(hasLock);
}

/** Hides the app in the background, and locks it at a start and after the member's delay. */
export function VerrouApp() {
  const { isLoading, isAuthenticated, user, logout } = useAuth();
  const userId = isAuthenticated ? (user?.id ?? null) : null;
  const { phase, unlock } = useLockPhase(isLoading, userId);
  useNoLastPicture(userId);
  const isShut = phase !== 'libre';
  useLayoutEffect(() => (isShut ? holdBackWindows() : undefined), [isShut]);
  if (!isShut || userId === null) return null;
  return (
    // A window opens a moment after it is asked for: this is drawn together with the screens under it.
    <View style={styles.veil} testID="verrou-voile">
      <LockWindow isLocked={phase === 'verrouille'} onSignOut={logout} onUnlock={unlock} userId={userId} />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, zIndex: 100_000, backgroundColor: SOMBRE_V2.page },
});
