import { type ReactNode, Suspense, use } from 'react';

// biome-ignore lint/suspicious/noThenProperty: a promise that never settles would keep all who ever waited for it.
const never = { then() {} } as unknown as PromiseLike<never>;

interface FreezeProps {
  freeze: boolean;
  children: ReactNode;
}

function Suspended({ freeze, children }: FreezeProps) {
  if (freeze) use(never);
  return children;
}

/**
 * Leaves a covered page undrawn, with its state. `react-native-screens` gets it in place of the package `react-freeze`,
 * which throws what it waits for: React then tries the page again and again, and keeps a processor core busy.
 */
export const Freeze = ({ freeze, children }: FreezeProps) => (
  <Suspense fallback={null}>
    <Suspended freeze={freeze}>{children}</Suspended>
  </Suspense>
);
